/*
 * Leads the player's finger from an object on the map to the bubble it opens. Each frame it first
 * checks which bubble is open and moves the target's pivot if that changed, then restarts the hand
 * when its pause is over, and last sets its visibility. Taps and bubble changes pause the hand
 * through StopMoving; dealing with the object also completes it, which ends both updates and
 * events until it is shown again.
 */
using Core.UI.Components.Window;
using Engine.Motion;
using Game.Expedition.Entities;
using Game.Expedition.MapTooltips;
using Game.Expedition.WorldAttachSystem;
using Game.UI;

namespace Game.Expedition.Advisor;

/// <summary>
/// Taps something on the map, and then the bubble that opens, which stays as long as the player reads. When they have dealt
/// with it, the hand goes for good. It isn't seen below a window, where another one may be at work.
/// </summary>
public abstract class MapHand<TModel> : MapAdvisor<TModel>, IUpdate, IEventListener, IWorldAttachmentTarget
    where TModel : MapHandModel
{
    private const float DelayRepeat = 3;

    // Seconds. First the player sees what has opened.
    private const float DelayOfNext = 0.5f;

    private IEntity? _offered;
    /// <summary>
    /// Whether the pivot has moved to the bubble of the offered entity yet.
    /// </summary>
    private bool _isAtBubble;
    /// <summary>
    /// The real time after which a paused hand may start again.
    /// </summary>
    private double _time;
    private bool _completed;
    private bool _active;

    public required Animator HandAnimator { get; init; }

    public bool IsListenerActive => !_completed;

    public bool IsListenerKilled => IsDestroyed;

    [Inject]
    private MapTooltipController Tooltips { get; set; } = null!;

    [Inject]
    private WindowManager WindowManager { get; set; } = null!;

    public void Update()
    {
        if (_completed)
        {
            return;
        }

        // Comes before the time check, so a bubble that has just opened pauses the hand before it
        // could restart at the old pivot.
        FollowBubble();
        if (!_active && Clock.Current.RealTime > _time)
        {
            StartMoving();
        }

        CanvasGroup.Alpha = _active && !WindowManager.IsCovering(Transform) ? 1 : 0;
    }

    protected override async Flow ShowCompletion()
    {
        await base.ShowCompletion();
        _completed = false;
        _offered = null;
        StartMoving();
    }

    protected virtual void StartMoving()
    {
        _active = true;
        HandAnimator.Rebind();
    }

    [EventHandler(EntityEvent.INTERACTION)]
    [EventHandler(EntityEvent.DESTROYED)]
    private void OnDealtWith(IEntity? entity)
    {
        if (Admits(entity))
        {
            _completed = true;
            StopMoving(DelayRepeat);
        }
    }

    [EventHandler(TapEvent.ENTITY)]
    private void OnTap(IEntity? entity)
    {
        if (Admits(entity))
        {
            StopMoving(DelayRepeat);
        }
    }

    /// <summary>
    /// Zero lies in the past, so a paused hand returns on the next update instead of waiting out
    /// its 3 s.
    /// </summary>
    [EventHandler(UITutorialEvent.REFUSED)]
    private void OnRefused() => _time = 0;

    /// <summary>
    /// An event without an entity counts as meant, and so does any entity while there is no model.
    /// </summary>
    private bool Admits(IEntity? entity) => entity is null || Model?.Means(entity) != false;

    private void FollowBubble()
    {
        var offered = Tooltips.ActiveTarget is IEntity entity && Admits(entity) ? entity : null;
        if (offered is not null)
        {
            Tooltips.ResetTooltip(offered);
        }

        // A bubble has opened, closed or changed owner: back to the object itself until a place in
        // the new bubble is known.
        if (offered != _offered)
        {
            (_offered, _isAtBubble) = (offered, false);
            Target.SetPivot(Model.Pivot!);
            StopMoving(DelayRepeat);
        }

        // The place may not be found at once, so this is tried each frame. When it is, 0.5 s
        // replaces the 3 s pause set above.
        if (offered is not null && !_isAtBubble && Tooltips.FindPlaceToTap(offered) is { } place)
        {
            _isAtBubble = true;
            Target.SetPivot(place);
            StopMoving(DelayOfNext);
        }
    }

    private void StopMoving(float seconds)
    {
        _active = false;
        CanvasGroup.Alpha = 0;
        _time = Clock.Current.RealTime + seconds;
    }
}
