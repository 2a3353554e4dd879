using Game.Expedition.Entities;
using Game.Expedition.Features.Interaction;
using Game.Expedition.Features.Interaction.Systems;
using Game.Expedition.MapTooltips;
using Game.TamselECS;

namespace Game.Expedition.Features.Tooltips.Systems;

/// <summary>A tap on an object is a tap on its tooltip, if that has a price which the player has seen, or says that work is done.</summary>
public sealed class DoubleTapEntitySystem(EntityProcessManager entityProcessManager, MapTooltipController mapTooltipController)
    : MapEntitySystem
{
    protected override Filter GetFilter(World world) => world.CreateFilter<TapTarget>().Exclude<Busy>();

    protected override void Execute(Entity entity, IEntity mapEntity)
    {
        if (mapTooltipController.GetActiveTooltip(mapEntity) is { HandleDoubleTap: true, IsUnasked: false } tooltip
            && (tooltip is ProcessFinishedTooltipModel || !entityProcessManager.HasProcess(entity.Id)))
        {
            tooltip.Tapped = true;
            entity.Remove<TapTarget>();
        }
    }
}

/// <summary>Asks for the tooltip of a tapped object.</summary>
public sealed class HandleEntityTapSystem(EventDispatcher dispatcher) : MapEntitySystem
{
    protected override Filter GetFilter(World world) => world.CreateFilter<TapTarget>();

    protected override void Execute(Entity entity, IEntity mapEntity)
    {
        dispatcher.Dispatch(new ExpeditionEntityEvent(ExpeditionEntityEvent.TAP, mapEntity));
        if (entity.Has<InProcess>() && entity.Has<ProcessFinishConfirmation>())
        {
            return;
        }

        entity.Add<ShowTooltip>();
        if (entity.Has<TrackSelection>())
        {
            dispatcher.Dispatch(new ExpeditionEvent(
                ExpeditionEvent.SELECTED, mapEntity, transaction: null, isDestructible: !entity.Has<Upgradable>()));
        }
    }
}
