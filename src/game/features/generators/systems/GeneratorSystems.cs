/*
 * Connects generator entities with ResourceGeneratorManager: one system registers them, the other
 * hands over taps.
 */
using Game.Expedition.Entities;
using Game.Expedition.Features.Interaction.Components;
using Game.Expedition.Features.Tooltips;
using Game.TamselECS;

namespace Game.Expedition.Features.Interaction.Systems;

/// <summary>Lets generators fill from the moment when they are there.</summary>
public sealed class StartGeneratorSystem(ResourceGeneratorManager resourceGeneratorManager) : ReactiveSystem
{
    /// <summary>
    /// An entity may pass here although it is already saved; RegisterEntity then leaves its record
    /// alone.
    /// </summary>
    protected override Filter GetFilter(World world) => world.CreateFilter<ResourceGenerator>().Exclude<InteractionVerified>();

    protected override void Execute(Entity entity) => resourceGeneratorManager.RegisterEntity(entity.Id);
}

public sealed class ShowGeneratorTooltipSystem(ResourceGeneratorManager resourceGeneratorManager) : GiverTapSystem
{
    /// <summary>
    /// While a generator is InProcess or Busy it doesn't match, so the tap doesn't reach the
    /// manager.
    /// </summary>
    protected override Filter GetFilter(World world) =>
        world.CreateFilter<ShowTooltip>().Include<ResourceGenerator>().Exclude<InProcess>().Exclude<Busy>();

    protected override void Tap(Entity entity, IEntity mapEntity) => resourceGeneratorManager.EntityTap(entity, mapEntity);
}
