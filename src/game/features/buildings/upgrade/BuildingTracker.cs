/*
 * Logs an analytics event for each created entity that is a building and no placeholder, with a
 * type cut out of its config id and the level from BuildingInfo, or 0 without one.
 */
using Core.Analytics;
using Game.Buildings.Components;
using Game.Expedition.Entities;
using Game.Meta.Buildings;
using Game.TamselECS;

namespace Game.Buildings;

/// <summary>Reports finished constructions.</summary>
public sealed class BuildingTracker(IEcsController ecsController, KTS kts)
{
    // Blueprints begin with the name of their place, "M_001ML_".
    private const int TypeStart = 8;

    [EventHandler(EntityEvent.CREATED)]
    private void OnEntityCreated(IEntity entity)
    {
        var building = ecsController.GetEntity(entity.InstanceId);
        if (!building.Has<IsBuilding>() || building.Has<IsBuildingPlaceholder>())
        {
            return;
        }

        var name = entity.EntityConfig.Id;
        kts.LogEvent("building_construct_done", new OrderedDictionary<string, object?>
        {
            ["building_id"] = entity.InstanceId,
            ["building_type"] = GetBuildingType(name),
            ["building_name"] = name,
            ["building_tier"] = building.TryGet<BuildingInfo>(out var info) ? info.Level : 0,
        });
    }

    private static string GetBuildingType(string name)
    {
        // "M_001ML_House_2" becomes "House_2" here and "House" below. A name of eight characters
        // or fewer gives an empty type.
        var type = name.Length > TypeStart ? name[TypeStart..] : "";
        var end = type.IndexOf('_', StringComparison.Ordinal);
        // Without an underscore, or with one at the very start, the rest is kept whole.
        return end > 0 ? type[..end] : type;
    }
}
