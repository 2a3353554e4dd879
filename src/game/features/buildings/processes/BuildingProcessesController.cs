/*
 * Shows a timer inlay over a resting building. Three ways lead to OnProcessAdded: Initialize for
 * rests already running, the creation of a building entity, and the start of a new rest. That
 * method decides whether a timer is due and builds its model. Dispose sets a flag that tells the
 * dispatcher that the listener is finished.
 */
using Game.Expedition.Entities;
using Game.Expedition.Entities.EntityComponents;
using Game.Expedition.Features.Interaction;
using Game.Expedition.UI;
using Game.Location;
using Game.Processes;

namespace Game.Meta.Buildings;

/// <summary>Hangs timers over buildings that rest.</summary>
public sealed class BuildingProcessesController(
    ProcessInlayController processInlayController, BuildingProcessManager buildingProcessManager, BuildingManager buildingManager)
    : IEventListener, IDisposable
{
    // Shorter waits aren't worth a timer.
    private const long ShortestShown = 5;

    private bool _disposed;

    public bool IsListenerActive => !_disposed;

    public bool IsListenerKilled => _disposed;

    /// <summary>Takes up the buildings that rest already.</summary>
    public void Initialize()
    {
        // Copied first, so that the loop doesn't walk the live collection while inlays are being
        // shown.
        foreach (var type in buildingProcessManager.Processes.Keys.ToArray())
        {
            if (buildingManager.GetEntity(type)?.Behaviour is Building building)
            {
                OnProcessAdded(building);
            }
        }
    }

    public void Dispose() => _disposed = true;

    /// <summary>What takes the place of a building that rests goes on resting.</summary>
    [EventHandler(EntityEvent.CREATED)]
    private void OnEntityCreated(IEntity entity)
    {
        if (entity.Behaviour is Building building)
        {
            OnProcessAdded(building);
        }
    }

    [EventHandler(BuildingProcessEvent.ADD)]
    private void OnProcessAdded(Building building)
    {
        var entity = building.Entity;
        // All three must hold: the entity has the ShowProcessInlay property, its type has a
        // process, and enough time is left. A remainder of 5 still gets a timer, 4 doesn't. As a
        // created building may not be resting at all, the lookup can fail in normal use.
        if (entity.TryGetProperty<ShowProcessInlay>(out _)
            && buildingProcessManager.TryGetProcessItem(building.GetBuildingType(), out var item)
            && item.Remaining >= ShortestShown)
        {
            // Without a Cooldown in the blueprint, the time still left is taken as the whole
            // duration.
            var duration = entity.EntityConfig.TryGetComponent<Cooldown>(out var cooldown) ? cooldown.Duration : item.Remaining;
            processInlayController.Show(new EntityProcessInlayModel(
                entity.InstanceId, item, entity.GetPivot(PivotType.Timer), entity, showFreeButton: false, duration));
        }
    }
}
