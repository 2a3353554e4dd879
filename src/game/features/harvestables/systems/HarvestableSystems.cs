/*
 * Passes harvestable entities on to HarvestableManager, both when they turn up and when they are
 * tapped.
 */
using Game.Expedition.Entities;
using Game.Expedition.Features.Interaction.Components;
using Game.Expedition.Features.Tooltips;
using Game.TamselECS;

namespace Game.Expedition.Features.Interaction.Systems;

/// <summary>Lets the player harvest what has just come to the map.</summary>
public sealed class StartHarvestableSystem(HarvestableManager harvestableManager) : ReactiveSystem
{
    /// <summary>
    /// Saved things may match too; RegisterEntity skips them, and Initialize brings them back.
    /// </summary>
    protected override Filter GetFilter(World world) => world.CreateFilter<HarvestableGenerator>().Exclude<InteractionVerified>();

    protected override void Execute(Entity entity) => harvestableManager.RegisterEntity(entity.Id);
}

public sealed class ShowHarvestableTooltipSystem(HarvestableManager harvestableManager) : GiverTapSystem
{
    /// <summary>
    /// Growing things match as well, because EntityTap answers them with the time that is left.
    /// </summary>
    protected override Filter GetFilter(World world) => world.CreateFilter<ShowTooltip>().Include<HarvestableGenerator>();

    protected override void Tap(Entity entity, IEntity mapEntity) => harvestableManager.EntityTap(entity, mapEntity);
}
