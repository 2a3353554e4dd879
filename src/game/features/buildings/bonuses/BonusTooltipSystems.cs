/*
 * Keeps the bubble over a building in step with what it can give. A building that neither rests
 * nor waits for a new bonus gets a permanent bubble, and a tap on it adds TapTarget, so the gift
 * takes the same way through GrantBuildingItemsBonusSystem as other taps. The bubble is removed
 * when the building starts to rest, or when a placeholder is marked for deletion.
 */
using Core.PlayerProfile;
using Game.Expedition.Entities;
using Game.Expedition.Features.Base;
using Game.Expedition.Features.Interaction;
using Game.Expedition.Features.Interaction.Systems;
using Game.Expedition.Features.Tooltips;
using Game.Expedition.MapTooltips;
using Game.Location;
using Game.TamselECS;

namespace Game.Meta.Buildings.Bonuses.Systems;

/// <summary>Shows over a building what it has to give. A tap on that fetches it.</summary>
public sealed class ShowBuildingBonusTooltipSystem(IProfileManager profileManager, MapTooltipController mapTooltipController) : MapEntitySystem
{
    /// <summary>
    /// Leaving out NeedBonusRecalculate holds the bubble back until the new packs are stored, so it
    /// does not show the old ones.
    /// </summary>
    protected override Filter GetFilter(World world) =>
        world.CreateFilter<IsBuilding>().Exclude<CurrentCooldown>().Exclude<IsBuildingPlaceholder>().Exclude<NeedBonusRecalculate>();

    protected override void Execute(Entity entity, IEntity mapEntity)
    {
        var type = entity.Get<IsBuilding>().Type;
        // A missing bonus or an empty list opens nothing. Of several packs only the first is
        // shown, though a tap fetches them all.
        if (entity.Has<BuildingItemBonuses>()
            && profileManager.Get<BuildingsProfile>().GetBuilding(type).GetComponent<BuildingBonusItemsRecordComponent>() is { Packs: [var first, ..] })
        {
            mapTooltipController.OpenTooltip(
                new BuildingItemBonusTooltipModel(type, first, Fetch), mapEntity.GetPivot(PivotType.Top), mapEntity, isPermanent: true);
        }

        Flow Fetch()
        {
            // This only leaves a mark; the returned flow is complete before anything has been
            // granted.
            entity.Add<TapTarget>();
            return Flow.Completed;
        }
    }
}

public sealed class HideBuildingBonusTooltipSystem(MapTooltipController mapTooltipController) : MapEntitySystem
{
    protected override Filter GetFilter(World world) => world.CreateFilter<CurrentCooldown>().Include<IsBuilding>();

    protected override void Execute(Entity entity, IEntity mapEntity) =>
        mapTooltipController.RemovePermanentTooltip(mapEntity).SafeForget();
}

public sealed class HideBuildingPlaceholderTooltipSystem(MapTooltipController mapTooltipController) : MapEntitySystem
{
    protected override Filter GetFilter(World world) => world.CreateFilter<ToDelete>().Include<IsBuildingPlaceholder>();

    protected override void Execute(Entity entity, IEntity mapEntity) =>
        mapTooltipController.RemovePermanentTooltip(mapEntity).SafeForget();
}
