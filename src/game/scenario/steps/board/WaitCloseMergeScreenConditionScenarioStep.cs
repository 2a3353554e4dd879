/*
 * Completes if a requirement is met at the start with the board closed, or at a later HIDE event
 * of the merge screen. A failed check changes nothing, and the step waits for the next event.
 */
using Engine.Assets;
using Game.Kovra;
using Game.Merge;
using Game.Requirements;

namespace Game.Scenario.ScenarioSteps.Kovra;

public sealed class WaitCloseMergeScreenConditionScenarioStepData : ScenarioStepData<WaitCloseMergeScreenConditionScenarioStep>
{
    [field: Needed]
    public IRequirement Requirement { get; init; } = null!;
}

/// <summary>Waits until the player leaves the board after something has been achieved.</summary>
public sealed class WaitCloseMergeScreenConditionScenarioStep(ScenarioStepData data, IReadOnlyList<object> parameters)
    : ScenarioStep<WaitCloseMergeScreenConditionScenarioStepData>(data, parameters)
{
    [Inject]
    private RequirementChecker Checker { get; set; } = null!;

    [Inject]
    private IMergeContext Context { get; set; } = null!;

    protected override void OnExecute()
    {
        // While the board is open the check is left to the HIDE event, even if the requirement is
        // already met.
        if (!Context.IsBoardOpen)
        {
            CheckCondition();
        }
    }

    [EventHandler(MergeScreenEvent.HIDE)]
    private void CheckCondition()
    {
        if (Checker.Check(Data.Requirement))
        {
            Complete();
        }
    }
}
