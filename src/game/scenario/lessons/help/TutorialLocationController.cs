using Core.UI.Tooltips;
using Engine.Motion;
using Game.Expedition;
using Game.Expedition.Entities;
using Game.Expedition.MapTooltips;
using Game.Location;
using Game.Location.CameraControl;
using Game.Tags;

namespace Game.Tutorial.Utils;

/// <summary>
/// Brings what a lesson is about into the middle of the window, and takes away what may hide it or lead the player elsewhere.
/// </summary>
public sealed class TutorialLocationController
{
    private static readonly CameraAnimationParams s_default = new();

    [Inject]
    private CameraController CameraController { get; set; } = null!;

    [Inject]
    private IExpeditionContext Context { get; set; } = null!;

    [Inject]
    private MapTooltipController TooltipController { get; set; } = null!;

    [Inject]
    private TutorialLockManager TutorialLockManager { get; set; } = null!;

    [Inject]
    private EventDispatcher Dispatcher { get; set; } = null!;

    /// <summary>Does nothing when the map has no such thing.</summary>
    public Flow ScrollToEntity(ITagSelector selector, CancellationToken token, CameraAnimationParams? parameters = null) =>
        Context.Model!.Map!.GetEntities(selector, isReachable: false).FirstOrDefault() is { } entity
            ? ScrollToEntity(entity, token, parameters)
            : Flow.Completed;

    public Flow ScrollToEntity(IEntity entity, CancellationToken token, CameraAnimationParams? parameters = null)
    {
        // Whoever only advises leaves alone what the player has opened.
        if (TutorialLockManager.IsLocked(TutorialLockFlags.Camera))
        {
            ClearWayTo(entity);
        }

        var way = parameters ?? s_default;
        var place = entity.GetPivot(PivotType.Middle).WorldPosition;
        var animation = CameraController.CreateAnimation()
            .ToPosition(place)
            .WithZoom(way.TargetZoom > 0, way.TargetZoom)
            .WithCustomDuration(way.Duration)
            .WithCustomEase(way.Ease)
            .WithMinimumFocusDistance(way.MinDistance);
        return CameraController.PlayAnimationAsync(animation, token);
    }

    /// <summary>What hides it could stay as long as the lesson does. Its own bubble may be just what the lesson wants.</summary>
    private void ClearWayTo(IEntity entity)
    {
        if (!TooltipController.IsTooltipOpened(entity))
        {
            TooltipController.CloseActiveTooltip().SafeForget();
        }

        Dispatcher.Dispatch(new TooltipEvent(TooltipEvent.HIDE_ACTIVE));
    }

    public sealed class CameraAnimationParams
    {
        public float Duration { get; init; } = 0.3f;

        /// <summary>0 leaves the zoom as it is.</summary>
        public float TargetZoom { get; init; }

        public Ease Ease { get; init; } = Ease.Linear;

        public float MinDistance { get; init; }
    }
}
