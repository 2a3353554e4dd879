using Engine.Motion;
using Game.Expedition.Entities;
using Game.Expedition.WorldAttachSystem;

namespace Game.Expedition.Advisor;

/// <summary>
/// Taps something on the map. A tap on that sends the hand away for a while; when the player has dealt with it, for good.
/// </summary>
public abstract class MapHand<TModel> : MapAdvisor<TModel>, IUpdate, IEventListener, IWorldAttachmentTarget
    where TModel : MapHandModel
{
    private const float DelayRepeat = 3;

    private double _time;
    private bool _completed;
    private bool _active;

    public required Animator HandAnimator { get; init; }

    public bool IsListenerActive => !_completed;

    public bool IsListenerKilled => IsDestroyed;

    public void Update()
    {
        if (!_completed && !_active && Clock.Current.RealTime > _time + DelayRepeat)
        {
            StartMoving();
        }
    }

    protected override async Flow ShowCompletion()
    {
        await base.ShowCompletion();
        _completed = false;
        StartMoving();
    }

    protected virtual void StartMoving()
    {
        _active = true;
        CanvasGroup.Alpha = 1;
        HandAnimator.Rebind();
    }

    [EventHandler(EntityEvent.INTERACTION)]
    [EventHandler(EntityEvent.DESTROYED)]
    private void OnDealtWith(IEntity? entity)
    {
        if (Admits(entity))
        {
            _completed = true;
            StopMoving();
        }
    }

    [EventHandler(TapEvent.ENTITY)]
    private void OnTap(IEntity? entity)
    {
        if (Admits(entity))
        {
            StopMoving();
        }
    }

    private bool Admits(IEntity? entity) => entity is null || Model?.Means(entity) != false;

    private void StopMoving()
    {
        _active = false;
        CanvasGroup.Alpha = 0;
        _time = Clock.Current.RealTime;
    }
}
