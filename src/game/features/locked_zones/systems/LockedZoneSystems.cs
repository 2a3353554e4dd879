/*
 * Carries a locked zone from its first tooltip to its removal. InitializeLockedZoneSystem
 * registers it with LockedZonesManager, which adds UnlockZone once a requirement holds.
 * UnlockLockedZoneSystem reacts to that component, shows the opening and takes the thing off the
 * map.
 */
using Game.Expedition.Entities;
using Game.Expedition.Entities.EntityComponents.LockedZone;
using Game.Expedition.Features.Base;
using Game.Expedition.Features.Interaction.Systems;
using Game.Expedition.MapTooltips;
using Game.Expedition.MapTooltips.UI;
using Game.Location;
using Game.Location.CameraControl;
using Game.TamselECS;

namespace Game.LockedZone;

/// <summary>Lifts the fog from a zone that opens.</summary>
public sealed class UnlockLockedZoneSystem(
    MapTooltipController mapTooltipController, LockedZonesManager lockedZonesManager, CameraController cameraController) : MapEntitySystem
{
    private const float ScrollDuration = 0.3f;
    private const float MinimumDistance = 0.001f;

    protected override Filter GetFilter(World world) => world.CreateFilter<UnlockZone>().Include<LockedZone>();

    protected override void Execute(Entity entity, IEntity mapEntity)
    {
        // Taken out first, so that later checks no longer consider this zone.
        lockedZonesManager.Unregister(entity);
        mapTooltipController.RemoveTooltip(mapEntity).SafeForget();
        Open(entity, mapEntity).SafeForget();
    }

    private async Flow Open(Entity entity, IEntity mapEntity)
    {
        // With another behaviour there is no fog to show, and the thing is removed straight away.
        if (mapEntity.Behaviour is LockedZoneBehaviour zone)
        {
            var place = mapEntity.GetPivot(PivotType.Top).WorldPosition;
            // Awaited, so that the fog lifts when the camera has arrived.
            await cameraController.ScrollToAsync(place, ScrollDuration, MinimumDistance, token: CancellationToken);
            await zone.Hide();
        }

        // Stopping here loses nothing: LockedZonesManager took the zone out of the record before
        // it added UnlockZone.
        if (!CancellationToken.IsCancellationRequested)
        {
            // Added before UnlockZone goes. With neither of them the entity would match
            // InitializeLockedZoneSystem, and be registered and labelled again.
            entity.Add<ToDelete>();
            entity.Remove<UnlockZone>();
            Map.RemoveEntity(mapEntity);
        }
    }
}

/// <summary>Says over each zone what it waits for.</summary>
public sealed class InitializeLockedZoneSystem(MapTooltipController mapTooltipController, LockedZonesManager lockedZonesManager)
    : MapEntitySystem
{
    protected override Filter GetFilter(World world) =>
        world.CreateFilter<LockedZone>().Exclude<UnlockZone>().Exclude<ToDelete>();

    protected override void Execute(Entity entity, IEntity mapEntity)
    {
        // From here on LockedZonesManager tests the zone's requirements.
        lockedZonesManager.Register(entity);
        var rule = entity.Get<LockedZone>();
        mapTooltipController.OpenTooltip(
            new LockedZoneTooltipModel(static () => Flow.Completed, rule.Description, rule.DescriptionValue),
            mapEntity.GetPivot(PivotType.Top),
            mapEntity,
            isPermanent: true,
            ignoreOther: true);
    }
}
