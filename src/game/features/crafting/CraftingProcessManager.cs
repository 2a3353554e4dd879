/*
 * Runs the timers of workshops, keyed by entity id and saved in the craft record. The base class
 * calls OnProcessStart and OnProcessFinish, which turn the key into a workshop and send an event;
 * a start also shows the timer. CraftingManager hears the REMOVE event and opens the bubble with
 * the product.
 */
using Game.Crafting.Events;
using Game.Expedition;
using Game.Expedition.Entities;
using Game.Expedition.UI;
using Game.Location;
using Game.Processes;

namespace Game.Crafting;

/// <summary>Lets workshops take their time. What they have made stays there until the player takes it.</summary>
public sealed class CraftingProcessManager : ProcessManagerBase<int, EntityCraftProcessItem, EntityCraftRecord>
{
    protected override EntityCraftRecord Record => Context.Model!.Record.EntityCraftRecord;

    [Inject]
    private EventDispatcher Dispatcher { get; set; } = null!;

    [Inject]
    private IMergeExpeditionContext Context { get; set; } = null!;

    [Inject]
    private ProcessInlayController ProcessInlayController { get; set; } = null!;

    public override void Initialize()
    {
        // Comes before base.Initialize, so that the base class goes on with items already limited
        // by the duration of their craft.
        foreach (var item in Processes.Values)
        {
            Limit(item, GetDuration(item));
        }

        base.Initialize();
        // Loops over a copy of the keys, so a change to Processes meanwhile cannot break the loop.
        foreach (var id in Processes.Keys.ToArray())
        {
            if (FindWorkshop(id) is { } workshop)
            {
                OnAddProcessEvent(workshop);
            }
        }
    }

    /// <summary>Hangs the time left over a workshop that works.</summary>
    public void OnAddProcessEvent(IEntity entity)
    {
        // Nothing is shown for a workshop without a process.
        if (TryGetProcessItem(entity.InstanceId, out var item))
        {
            ProcessInlayController.Show(new EntityProcessInlayModel(
                entity.InstanceId, item, entity.GetPivot(PivotType.Top), entity, showFreeButton: true, GetDuration(item)));
        }
    }

    protected override void OnProcessStart(EntityCraftProcessItem item)
    {
        if (FindWorkshop(item.Key) is { } workshop)
        {
            Dispatcher.Dispatch(new CraftingProcessEvent(CraftingProcessEvent.ADD, workshop, isStart: false));
            OnAddProcessEvent(workshop);
        }
    }

    protected override void OnProcessFinish(EntityCraftProcessItem item, bool onStart)
    {
        if (FindWorkshop(item.Key) is { } workshop)
        {
            Dispatcher.Dispatch(new CraftingProcessEvent(CraftingProcessEvent.REMOVE, workshop, onStart));
        }
    }

    /// <summary>
    /// CraftingManager saves the craft before it starts the process, so the duration is found
    /// there. Without a saved craft the time left stands in: 40 seconds left count as a duration of
    /// 40.
    /// </summary>
    private long GetDuration(EntityCraftProcessItem item) => Record.GetCraft(item.Key)?.Duration ?? item.Remaining;

    private IEntity? FindWorkshop(int id)
    {
        var workshop = Context.Model!.Map!.GetEntity(id);
        // A saved process may outlive its workshop; callers then send no event and show no timer.
        if (workshop is null)
        {
            Log.Warning($"There is no workshop {id} any more");
        }

        return workshop;
    }
}
