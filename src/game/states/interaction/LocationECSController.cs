using Game.Expedition;
using Game.Expedition.Entities;
using Game.Expedition.Features.Base;
using Game.Expedition.Features.Interaction;
using Game.TamselECS;
using Entity = Game.TamselECS.Entity;

namespace Game.Common;

/// <summary>
/// Mirrors the objects of the map as entities with the same numbers and runs the <see cref="InteractionSystems"/> over
/// them.
/// </summary>
public abstract class LocationECSController(bool isAtHome) : IEcsController, ITick, IEventListener, IDisposable
{
    private World? _world;
    private Feature? _interactionFeature;
    private bool _disposed;

    public bool IsListenerActive => !_disposed;

    public bool IsListenerKilled => _disposed;

    [Inject]
    private Container Container { get; set; } = null!;

    [Inject]
    private IExpeditionContext Context { get; set; } = null!;

    public void Initialize()
    {
        _world = new World();
        _interactionFeature = new Feature(_world);
        foreach (var system in InteractionSystems.Get(isAtHome))
        {
            _interactionFeature.AddSystem((ISystem)Container.Create(system));
        }

        foreach (var entity in Context.Model!.Map!.Entities)
        {
            AddEntity(entity);
        }
    }

    public Entity GetEntity(int id) => _world!.GetEntity(id);

    public Filter CreateFilter<T>()
        where T : class, IComponent => _world!.CreateFilter<T>();

    public void Tick()
    {
        if (Context.Model?.Map is { IsReady: true } && _world is not null)
        {
            _interactionFeature!.Execute();
            _world.Cleanup();
        }
    }

    public void Dispose()
    {
        _disposed = true;
        _world?.Dispose();
        _world = null;
        _interactionFeature?.Dispose();
        _interactionFeature = null;
        GC.SuppressFinalize(this);
    }

    private void AddEntity(IEntity mapEntity)
    {
        var entity = _world!.CreateEntity(mapEntity.InstanceId);
        entity.Add(new EntityLink(mapEntity.InstanceId));
        entity.Add(new Position(mapEntity.AxialPosition));
        foreach (var (type, component) in mapEntity.EntityConfig.Components)
        {
            entity.Add(type, component);
        }

        if (entity.TryGet<InteractionCost>(out var cost) && cost.Packs.Count > 1)
        {
            entity.Add<ComplexInteraction>();
        }
    }

    [EventHandler(EntityEvent.CREATED)]
    private void OnEntityCreate(IEntity entity) => AddEntity(entity);

    [EventHandler(EntityProcessEvent.REMOVE)]
    private void OnProcessRemoved(IEntity? entity, bool isStart)
    {
        if (entity is null)
        {
            return;
        }

        var ecsEntity = GetEntity(entity.InstanceId);
        if (isStart)
        {
            ecsEntity.Add<NoAnimation>();
        }

        ecsEntity.Add<InteractionVerified>();
        ecsEntity.Add<ProcessFinished>();
        ecsEntity.Remove<InProcess>();
        ecsEntity.Add<AfterProcess>();
    }
}
