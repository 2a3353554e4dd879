/*
 * Holds the scenario for a set time, by default with the player's input blocked, then reports a
 * tutorial key and completes.
 */
using Core.Common.Components;
using Game.Tutorial;

namespace Game.Scenario.ScenarioSteps;

public sealed class WaitScenarioStepData : ScenarioStepData<WaitScenarioStep>
{
    public bool BlockInput { get; init; } = true;

    public float Seconds { get; init; }

    public string AnalyticsKey { get; init; } = "";
}

public sealed class WaitScenarioStep(ScenarioStepData data, IReadOnlyList<object> parameters)
    : ScenarioStep<WaitScenarioStepData>(data, parameters)
{
    private IDisposable? _block;

    [Inject]
    private GameTutorialTracker TutorialTracker { get; set; } = null!;

    protected override void OnExecute()
    {
        // Blocked before the wait begins, so that no input slips in first. With BlockInput false
        // this stays null and OnDispose has nothing to release.
        _block = Data.BlockInput ? EventSystemContainer.Block(this) : null;
        Wait().SafeForget();
    }

    protected override void OnDispose() => _block?.Dispose();

    private async Flow Wait()
    {
        await Flow.Delay(Data.Seconds, EndToken);
        TutorialTracker.Track(Data.AnalyticsKey);
        Complete();
    }
}
