/*
 * Dispatches the event that skips the final countdown and completes in the same call, without
 * checking whether a countdown runs or waiting for an answer.
 */
using Game.Map.FinalCountdown;

namespace Game.Scenario.ScenarioSteps;

public sealed class SkipMapFinalCountdownScenarioStepData : ScenarioStepData<SkipMapFinalCountdownScenarioStep>;

public sealed class SkipMapFinalCountdownScenarioStep(ScenarioStepData data, IReadOnlyList<object> parameters)
    : ScenarioStep<SkipMapFinalCountdownScenarioStepData>(data, parameters)
{
    [Inject]
    private EventDispatcher Dispatcher { get; set; } = null!;

    protected override void OnExecute()
    {
        Dispatcher.Dispatch(new MapSelectionEvent(MapSelectionEvent.SKIP_FINAL_COUNTDOWN));
        Complete();
    }
}
