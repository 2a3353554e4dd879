/*
 * Completes when the merge screen has its quest list ready. The state is read once at the start,
 * because a QUESTS_READY event sent earlier would be missed; after that the event completes the
 * step.
 */
using Game.Kovra;
using Game.Merge;

namespace Game.Scenario.ScenarioSteps.Kovra;

public sealed class WaitMergeQuestListScenarioStepData : ScenarioStepData<WaitMergeQuestListScenarioStep>;

/// <summary>Waits until the board shows its quests.</summary>
public sealed class WaitMergeQuestListScenarioStep(ScenarioStepData data, IReadOnlyList<object> parameters)
    : ScenarioStep<WaitMergeQuestListScenarioStepData>(data, parameters)
{
    [Inject]
    private IMergeContext Context { get; set; } = null!;

    protected override void OnExecute()
    {
        // Without a merge screen the pattern fails too, so null just means waiting on.
        if (Context.MergeScreen is { IsQuestsListReady: true })
        {
            Complete();
        }
    }

    [EventHandler(MergeScreenEvent.QUESTS_READY)]
    private void OnReady() => Complete();
}
