using Game.Merge.Events;

namespace Game.Scenario.ScenarioSteps.Kovra;

public sealed class GlowMergeBackScenarioStepData : ScenarioStepData<GlowMergeBackScenarioStep>;

/// <summary>Makes the board answer as to a tap on an empty storage.</summary>
public sealed class GlowMergeBackScenarioStep(ScenarioStepData data, IReadOnlyList<object> parameters)
    : ScenarioStep<GlowMergeBackScenarioStepData>(data, parameters)
{
    [Inject]
    private EventDispatcher Dispatcher { get; set; } = null!;

    protected override void OnExecute()
    {
        Dispatcher.Dispatch(new MergeEvent(MergeEvent.STORAGE_EMPTY));
        Complete();
    }
}
