/*
 * Zooms the camera to a given size and completes when the motion is over. OnExecute only starts
 * Zoom and returns; the step stays open until ZoomAsync has ended, whether normally or with an
 * exception.
 */
using Engine.Motion;
using Game.Location.CameraControl;

namespace Game.Scenario.ScenarioSteps;

public sealed class ZoomScenarioStepData : ScenarioStepData<ZoomScenarioStep>
{
    public float OrthographicSize { get; init; }

    /// <summary>
    /// Left out, it is 0, unlike the 0.3 of ScrollToEntityScenarioStepData.
    /// </summary>
    public float Duration { get; init; }

    public Ease Ease { get; init; }
}

public sealed class ZoomScenarioStep(ScenarioStepData data, IReadOnlyList<object> parameters)
    : ScenarioStep<ZoomScenarioStepData>(data, parameters)
{
    [Inject]
    private CameraController CameraController { get; set; } = null!;

    protected override void OnExecute() => Zoom().SafeForget();

    private async Flow Zoom()
    {
        try
        {
            await CameraController.ZoomAsync(Data.OrthographicSize, Data.Duration, Data.Ease);
        }
        finally
        {
            // A hand that zooms meanwhile ends the motion, not the scenario.
            Complete();
        }
    }
}
