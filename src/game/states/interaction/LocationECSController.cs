/*
 * Keeps an entity for each map object it is told of and lets the interaction systems work on them
 * once per tick. Initialize has to come first: it builds the world, the systems and the entities
 * of the objects already on the map, while later objects come in through the CREATED event. Taps
 * and ended processes also arrive as events and become components, which the systems find on their
 * next pass. Ends reported during a pass wait in _endedProcesses and cause another pass within the
 * same tick.
 */
using Game.Expedition;
using Game.Expedition.Entities;
using Game.Expedition.Features.Base;
using Game.Expedition.Features.Interaction;
using Game.Expedition.Features.Tooltips;
using Game.Expedition.MapTooltips;
using Game.TamselECS;

namespace Game.Common;

/// <summary>
/// Mirrors the objects of the map as entities with the same numbers and runs the <see cref="InteractionSystems"/> over
/// them.
/// </summary>
public abstract class LocationECSController(bool isAtHome) : IEcsController, ITick, IEventListener, IDisposable
{
    /// <summary>
    /// Null before Initialize and after Dispose. Tick checks for that, but GetEntity, FindEntity
    /// and CreateFilter rely on a living world.
    /// </summary>
    private World? _world;
    private Feature? _interactionFeature;

    // A system that asks for a process may find its end. It counts after the others have run, since all must see it.
    private readonly List<(int Id, bool IsStart, EntityProcessItem Process)> _endedProcesses = [];
    /// <summary>
    /// True only while the systems run; it tells OnProcessRemoved to leave an end in the list
    /// instead of marking the entity at once.
    /// </summary>
    private bool _isExecuting;
    private bool _disposed;

    public bool IsListenerActive => !_disposed;

    public bool IsListenerKilled => _disposed;

    [Inject]
    private Container Container { get; set; } = null!;

    [Inject]
    private IExpeditionContext Context { get; set; } = null!;

    [Inject]
    private EntityProcessManager EntityProcessManager { get; set; } = null!;

    [Inject]
    private MapTooltipController TooltipController { get; set; } = null!;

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

    public Entity? FindEntity(int id) => _world!.Entities.GetValueOrDefault(id);

    public Filter CreateFilter<T>()
        where T : class, IComponent => _world!.CreateFilter<T>();

    public void Tick()
    {
        if (Context.Model?.Map is not { IsReady: true } || _world is null)
        {
            return;
        }

        // Runs at least once, and again as long as the systems have ended processes in the pass
        // before. A process that ends in the first pass is thus marked and answered in a second,
        // without waiting for the next frame.
        do
        {
            TellProcessEnds();
            _isExecuting = true;
            _interactionFeature!.Execute();
            _isExecuting = false;
            _world.Cleanup();
        }
        while (_endedProcesses.Count > 0);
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

        // A single pack is an ordinary cost; two or more make the interaction a complex one.
        if (entity.TryGet<InteractionCost>(out var cost) && cost.Packs.Count > 1)
        {
            entity.Add<ComplexInteraction>();
        }

        // A process may already be running when the entity is made, so its state is taken over
        // here. Of the busy entities, only the first is waited for.
        if (EntityProcessManager.TryGetProcessItem(mapEntity.InstanceId, out var process))
        {
            entity.Add<InProcess>();
            if (process.BusyEntities.Count > 0)
            {
                entity.Add(new WaitCharacter(process.BusyEntities[0]));
            }
        }
    }

    [EventHandler(EntityEvent.CREATED)]
    private void OnEntityCreate(IEntity entity) => AddEntity(entity);

    [EventHandler(TapEvent.ENTITY)]
    private void OnTap(IEntity entity) => _world!.Entities.GetValueOrDefault(entity.InstanceId)?.Add<TapTarget>();

    [EventHandler(TapEvent.SEARCH)]
    private void OnSearch(IEntity entity)
    {
        if (!TooltipController.IsTooltipOpened(entity))
        {
            OnTap(entity);
        }
    }

    [EventHandler(EntityProcessEvent.REMOVE)]
    private void OnProcessRemoved(IEntity? entity, bool isStart, EntityProcessItem processItem)
    {
        if (entity is not null)
        {
            // Outside a pass the list is emptied right away, and the systems see the marks on the
            // next tick.
            _endedProcesses.Add((entity.InstanceId, isStart, processItem));
            if (!_isExecuting)
            {
                TellProcessEnds();
            }
        }
    }

    private void TellProcessEnds()
    {
        foreach (var (id, isStart, process) in _endedProcesses)
        {
            // The object may have lost its entity before its end is told; such an end is dropped.
            if (_world!.Entities.GetValueOrDefault(id) is { } entity)
            {
                TellProcessEnd(entity, isStart, process);
            }
        }

        _endedProcesses.Clear();
    }

    private static void TellProcessEnd(Entity entity, bool isStart, EntityProcessItem process)
    {
        entity.Remove<InProcess>();
        // A cooldown that ends takes away InProcess and no more, unless the entity starts by
        // itself: then it goes on like any finished process.
        if (process.IsCooldown && !entity.Has<AutoStartInteraction>())
        {
            // What has rested can be used again, but gives nothing for that.
            return;
        }

        if (isStart)
        {
            entity.Add<NoAnimation>();
        }

        entity.Add<InteractionVerified>();
        entity.Add<ProcessFinished>();
        entity.Add<AfterProcess>();
    }
}
