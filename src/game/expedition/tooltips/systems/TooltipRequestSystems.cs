/*
 * Renews open bubbles and drops leftover requests. ClearShowTooltipSystem has to run after the
 * systems that answer ShowTooltip, or they would find nothing to open.
 */
using Game.Expedition.Entities;
using Game.Expedition.Features.Interaction;
using Game.Expedition.Features.Interaction.Systems;
using Game.Expedition.MapTooltips;
using Game.TamselECS;

namespace Game.Expedition.Features.Tooltips.Systems;

/// <summary>Lets a tooltip stay that has something new to say.</summary>
public sealed class RenewEntityTooltipSystem(MapTooltipController mapTooltipController) : MapEntitySystem
{
    protected override Filter GetFilter(World world) =>
        world.CreateFilter<RenewTooltip>().Exclude<Busy>().Exclude<InProcess>();

    protected override void Execute(Entity entity, IEntity mapEntity) => mapTooltipController.ResetTooltip(mapEntity);
}

/// <summary>Ends what nobody above has answered.</summary>
public sealed class ClearShowTooltipSystem : ReactiveSystem
{
    /// <summary>
    /// Nothing is excluded, so a request on a busy object is dropped too, rather than opening a
    /// bubble later.
    /// </summary>
    protected override Filter GetFilter(World world) => world.CreateFilter<ShowTooltip>();

    protected override void Execute(Entity entity) => entity.Remove<ShowTooltip>();
}
