using Core.Common.Scopes;
using Game.Expedition.Entities.EntityComponents;
using Game.Expedition.Entities.Views;
using Game.Expedition.Maps;
using Game.Location;
using Game.Location.CameraControl;
using Game.Location.Extensions;
using Game.UI;

namespace Game.Expedition.Entities.Behaviours;

/// <summary>Covers a part of the map until enough of the obstacles that it watches have gone.</summary>
public sealed class Cloud : EntityBehaviour, IEventListener
{
    private const float UsualThreshold = 0.99f;

    private readonly bool _permanent;
    private readonly AxialPosition _trackingAxialOffset;
    private readonly AxialSize _trackingAxialSize;
    private HashSet<IEntity>? _targetEntities;
    private int _targetCount;

    /// <summary>Whether it is on its way out.</summary>
    public bool IsDestroying { get; private set; }

    /// <summary>What must go before it dissolves.</summary>
    public IReadOnlyCollection<IEntity> Watched => _targetEntities ?? [];

    public bool IsListenerActive => _targetEntities is not null;

    public bool IsListenerKilled => IsDestroyed;

    [Inject]
    private IExpeditionContext Context { get; set; } = null!;

    [Inject]
    private CameraController Camera { get; set; } = null!;

    [Inject]
    private Attention Attention { get; set; } = null!;

    // The player may have left by the time that it has gone.
    private IMap Map => field ??= Context.Model!.Map!;

    public bool IsCovering(IEntity entity) => Watched.Contains(entity);

    /// <summary>Whether it would dissolve as soon as anybody comes, on a map that has these things on its cells.</summary>
    internal bool IsBroken(Func<AxialPosition, IEnumerable<IEntity>> thingsOn)
    {
        var targets = new HashSet<IEntity>();
        return !_permanent && FindTargets(thingsOn, targets) >= targets.Count;
    }

    protected override Flow OnStartAsync(CancellationToken token)
    {
        SceneObject.Get<Fog>()?.Cover(Map);
        if (_permanent)
        {
            return Flow.Completed;
        }

        _targetEntities = PoolUtility<HashSet<IEntity>>.Pull();
        _targetCount = FindTargets(Map.GetEntities, _targetEntities);
        if (_targetCount >= _targetEntities.Count)
        {
            Log.Error($"Broken {nameof(Cloud)} with \"{nameof(InstanceId)}: {InstanceId}\".");
        }

        DissolveWhenClear(trigger: null);
        return Flow.Completed;
    }

    protected override Flow OnStopAsync(CancellationToken token)
    {
        if (_targetEntities is { } targets)
        {
            _targetEntities = null;
            _targetCount = 0;
            targets.Clear();
            PoolUtility<HashSet<IEntity>>.Push(targets);
        }

        return Flow.Completed;
    }

    /// <summary>Adds what it watches, and returns how much of that may stay.</summary>
    private int FindTargets(Func<AxialPosition, IEnumerable<IEntity>> thingsOn, HashSet<IEntity> targets)
    {
        var threshold = Entity.TryGetProperty<CloudThreshold>(out var own) ? own.Threshold : UsualThreshold;
        var size = _trackingAxialSize is { X: > 0, Y: > 0 } ? _trackingAxialSize : Entity.AxialSize;
        targets.UnionWith((Entity.AxialPosition + _trackingAxialOffset).GetAxialPositionsOfRect(size).SelectMany(thingsOn).Where(IsTarget));
        return (int)MathF.Floor(Math.Clamp(threshold, 0, 1) * targets.Count);
    }

    private static bool IsTarget(IEntity entity) => entity.Behaviour is Obstacle && !entity.TryGetProperty<IgnoreUnlockZones>(out _);

    [EventHandler(EntityEvent.REMOVED)]
    private void OnEntityRemoved(IEntity entity)
    {
        if (_targetEntities!.Remove(entity))
        {
            DissolveWhenClear(entity);
        }
    }

    [EventHandler(EntityEvent.CREATED)]
    private void OnEntityCreated(IEntity entity) => SceneObject.Get<Fog>()?.Cover(Map, entity);

    private void DissolveWhenClear(IEntity? trigger)
    {
        if (!IsDestroying && _targetEntities!.Count <= _targetCount)
        {
            // Saved at once, so that it doesn't come back when the player leaves in the middle of it.
            Context.Model!.Record.RemoveEntity(InstanceId);
            IsDestroying = true;
            Dissolve(trigger).SafeForget();
        }
    }

    private async Flow Dissolve(IEntity? trigger)
    {
        if (trigger is not null)
        {
            // What lies behind it is what the player has worked for.
            await Attention.Wait(DestroyToken);
            if (!trigger.IsDestroyed)
            {
                await Flow.WaitUntil(() => trigger.IsDestroyed, DestroyToken);
            }
        }

        if (Entity.IsDestroyed)
        {
            return;
        }

        _targetEntities?.Clear();
        using var shown = Attention.Hold(isLasting: true);
        if (trigger is not null)
        {
            await Camera.ShowAsync(Entity.GetPivot(PivotType.Middle).WorldPosition, DestroyToken);
        }

        if (Entity.TryGetProperty<DestroyReaction>(out var reaction))
        {
            await reaction.Execute(SceneObject, DestroyToken);
        }

        Map.RemoveEntity(Entity);
        IsDestroying = false;
    }
}
