/*
 * Ties the timed processes of ProcessManagerBase to objects of the map, whose instance ids are the
 * keys. Initialize drops work on objects that have gone, limits the rest by the durations in their
 * blueprints and shows their timers. CanFinishProcess holds back an end that needs the player's
 * confirmation and asks for a permanent tooltip instead. Starts and ends go out as
 * EntityProcessEvent. The context's model and map must exist before any of this runs.
 */
using Game.Expedition.Entities.Behaviours;
using Game.Expedition.Entities.EntityComponents;
using Game.Expedition.Features.Interaction;
using Game.Expedition.Features.Tooltips;
using Game.Expedition.MapTooltips;
using Game.Expedition.UI;
using Game.Location;
using Game.Processes;
using Game.TamselECS;
using Game.UI;

namespace Game.Expedition.Entities;

/// <summary>Work on objects of the map that takes its time. Some of it ends only when the player has seen it.</summary>
public sealed class EntityProcessManager : ProcessManagerBase<int, EntityProcessItem, EntityProcessRecord>
{
    // Shorter waits aren't worth a timer.
    private const long ShortestShown = 5;

    protected override EntityProcessRecord Record => Context.Model!.Record.EntityProcessRecord;

    [Inject]
    private EventDispatcher Dispatcher { get; set; } = null!;

    [Inject]
    private IExpeditionContext Context { get; set; } = null!;

    [Inject]
    private IEcsController EcsController { get; set; } = null!;

    [Inject]
    private MapTooltipController MapTooltipController { get; set; } = null!;

    [Inject]
    private ProcessInlayController ProcessInlayController { get; set; } = null!;

    [Inject]
    private BuildingMarkerController BuildingMarkerController { get; set; } = null!;

    /// <summary>Lets an object rest. Its end gives the object free and nothing else.</summary>
    public void StartCooldown(int instanceId, string name, long duration) =>
        StartProcess(instanceId, name, duration).MarkAsCooldown();

    /// <summary>Says who works on an object. It must have a process.</summary>
    public void AddBusyEntities(int instanceId, IReadOnlyList<int>? busyEntities) =>
        Processes[instanceId].AddBusyEntities(busyEntities ?? []);

    public override void Initialize()
    {
        // Has to come first, since the loops below rely on finding an object for each key. The ids
        // are copied so that removing doesn't disturb the enumeration.
        foreach (var id in Processes.Keys.Where(id => FindEntity(id) is null).ToArray())
        {
            Log.Warning($"The object {id} has gone, and the work on it with it");
            RemoveProcess(id);
        }

        foreach (var item in Processes.Values)
        {
            var blueprint = FindEntity(item.Key)!.EntityConfig;
            // Rest is limited by Cooldown and work by InteractionTime. Without the matching
            // component the item isn't limited at all.
            if (item.IsCooldown && blueprint.TryGetComponent<Cooldown>(out var cooldown))
            {
                Limit(item, cooldown.Duration);
            }
            else if (!item.IsCooldown && blueprint.TryGetComponent<InteractionTime>(out var time))
            {
                Limit(item, time.Duration);
            }
        }

        base.Initialize();
        // Reads the keys only after the base has started, so a timer goes to what is still held
        // then.
        foreach (var id in Processes.Keys.ToArray())
        {
            ShowInlay(FindEntity(id)!);
        }
    }

    protected override bool CanFinishProcess(EntityProcessItem item)
    {
        // Rest needs no confirmation, and without an object there is nothing to hang a tooltip on.
        if (item.IsCooldown || FindEntity(item.Key) is not { } mapEntity)
        {
            return true;
        }

        var entity = EcsController.GetEntity(item.Key);
        if (!entity.Has<ProcessFinishConfirmation>() || entity.Has<ProcessFinishConfirmed>())
        {
            return true;
        }

        // Once the tooltip hangs there, further calls just answer false, so the timeout isn't
        // announced again.
        if (!MapTooltipController.HasPermanentTooltip(mapEntity))
        {
            if (!entity.Has<InProcess>())
            {
                entity.Add<InProcess>();
            }

            item.NotifyProcessTimedOut();
            entity.Add(new ShowTooltip { IsPermanent = true });
        }

        return false;
    }

    protected override void OnProcessStart(EntityProcessItem item)
    {
        var entity = FindEntity(item.Key);
        // Sent even when no object is found; the event then carries null, and no timer is shown.
        Dispatcher.Dispatch(new EntityProcessEvent(EntityProcessEvent.ADD, entity, isStart: false, item));
        if (entity is not null)
        {
            ShowInlay(entity);
        }
    }

    protected override void OnProcessFinish(EntityProcessItem item, bool onStart) =>
        Dispatcher.Dispatch(new EntityProcessEvent(EntityProcessEvent.REMOVE, FindEntity(item.Key), onStart, item));

    /// <summary>Nothing goes on where a thing has gone.</summary>
    [EventHandler(EntityEvent.DESTROYED)]
    private void OnEntityDestroyed(IEntity entity) => RemoveProcess(entity.InstanceId);

    private IEntity? FindEntity(int id) => Context.Model!.Map!.GetEntity(id);

    private void ShowInlay(IEntity entity)
    {
        // Obstacles get a timer without asking, other objects only with ShowProcessInlay. With 5
        // remaining it is shown, with 4 it isn't, and then there is no direction marker either.
        if ((entity.Behaviour is Obstacle || entity.TryGetProperty<ShowProcessInlay>(out _))
            && TryGetProcessItem(entity.InstanceId, out var item)
            && item.Remaining >= ShortestShown)
        {
            // The whole time, not what is left: work of 60 with 20 remaining passes 60. Without
            // InteractionTime the remainder counts as the whole.
            var duration = entity.EntityConfig.TryGetComponent<InteractionTime>(out var time) ? time.Duration : item.Remaining;
            ProcessInlayController.Show(new EntityProcessInlayModel(
                entity.InstanceId, item, entity.GetPivot(PivotType.Timer), entity, showFreeButton: true, duration));
            if (entity.Behaviour is IDirectionMarkerTarget)
            {
                BuildingMarkerController.Show(new ProcessDirectionMarkerModel(entity, item));
            }
        }
    }
}
