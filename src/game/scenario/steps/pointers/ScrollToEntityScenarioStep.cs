/*
 * Moves the camera to an object found by its tags and holds a block on the event system meanwhile.
 * OnExecute takes the block and starts Scroll without waiting for it. Scroll plays the motion,
 * waits for EndDelay and completes the step; OnDispose gives the block back. If no object matches,
 * the motion is skipped, but the delay still runs.
 */
using Core.Common.Components;
using Engine.Assets;
using Engine.Motion;
using Game.Expedition;
using Game.Expedition.Entities;
using Game.Location;
using Game.Location.CameraControl;
using Game.Tags;

namespace Game.Scenario.ScenarioSteps;

public sealed class ScrollToEntityScenarioStepData : ScenarioStepData<ScrollToEntityScenarioStep>
{
    [field: Needed]
    public ITagSelector TagSelector { get; init; } = null!;

    public float Duration { get; init; } = 0.3f;

    public Ease Ease { get; init; } = Ease.Linear;

    /// <summary>Seconds in which the player can look, before the scenario goes on.</summary>
    public float EndDelay { get; init; }

    /// <summary>0 leaves the zoom as it is.</summary>
    public float TargetZoom { get; init; }
}

/// <summary>Brings an object of the map into the middle of the window.</summary>
public sealed class ScrollToEntityScenarioStep(ScenarioStepData data, IReadOnlyList<object> parameters)
    : ScenarioStep<ScrollToEntityScenarioStepData>(data, parameters)
{
    private IDisposable? _block;

    [Inject]
    private CameraController CameraController { get; set; } = null!;

    [Inject]
    private IExpeditionContext Context { get; set; } = null!;

    protected override void OnExecute()
    {
        // Comes before Scroll, which may reach Complete within this very call when there is
        // neither a target nor a delay. OnDispose then already has a block to release.
        _block = EventSystemContainer.Block(this);
        Scroll().SafeForget();
    }

    protected override void OnDispose() => _block?.Dispose();

    private async Flow Scroll()
    {
        try
        {
            if (Context.FindTarget(Data.TagSelector) is { } entity)
            {
                var place = entity.GetPivot(PivotType.Middle).WorldPosition;
                // A TargetZoom of 0 makes the condition of WithZoom false, while 4 makes it true
                // and passes 4 on.
                await CameraController.PlayAnimationAsync(CameraController.CreateAnimation()
                    .ToPosition(place)
                    .WithZoom(Data.TargetZoom > 0, Data.TargetZoom)
                    .WithCustomDuration(Data.Duration)
                    .WithCustomEase(Data.Ease));
            }

            if (Data.EndDelay > 0)
            {
                await Flow.Delay(Data.EndDelay, EndToken);
            }
        }
        finally
        {
            // Also runs when the motion or the delay throws, so a scroll that fails doesn't hold
            // the scenario up.
            Complete();
        }
    }
}
