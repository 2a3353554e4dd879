using Core.UI.Components.Window;
using Game.Buildings.Components;
using Game.Expedition.Entities;
using Game.Expedition.Features.Interaction;
using Game.Expedition.Features.Interaction.Systems;
using Game.Expedition.MapTooltips;
using Game.Location;
using Game.OrderBoard.Controller;
using Game.OrderBoard.ECS.Components;
using Game.OrderBoard.UI;
using Game.TamselECS;

namespace Game.OrderBoard.ECS.Systems;

/// <summary>Finds the order board among all things of the map.</summary>
public sealed class OrderBoardInitializationSystem(OrderBoardController controller) : MapEntitySystem
{
    protected override Filter GetFilter(World world) => world.CreateFilter<IsOrderBoard>();

    protected override void Execute(Entity entity, IEntity mapEntity) => controller.RegisterOrderBoardEntity(mapEntity);
}

/// <summary>Hangs a bubble over the board as long as an order can be served. A tap on it opens the board's window.</summary>
public sealed class ShowOrderReadyTooltipSystem(MapTooltipController mapTooltipController, WindowManager windowManager) : MapEntitySystem
{
    protected override Filter GetFilter(World world) =>
        world.CreateFilter<ShowOrderBoardTooltip>().Include<IsOrderBoard>().Exclude<HideOrderBoardTooltip>();

    protected override void Execute(Entity entity, IEntity mapEntity)
    {
        mapTooltipController.OpenTooltip(
            new MapOrderTooltipModel(OpenWindow), mapEntity.GetPivot(PivotType.Top), mapEntity, isPermanent: true, ignoreOther: true);
        entity.Remove<ShowOrderBoardTooltip>();
    }

    private Flow OpenWindow()
    {
        windowManager.Show(new OrderBoardViewModel());
        return Flow.Completed;
    }
}

/// <summary>Takes the bubble away when no order can be served any more.</summary>
public sealed class HideOrderReadyTooltipSystem(MapTooltipController mapTooltipController) : MapEntitySystem
{
    protected override Filter GetFilter(World world) =>
        world.CreateFilter<HideOrderBoardTooltip>().Include<IsOrderBoard>().Exclude<ShowOrderBoardTooltip>();

    protected override void Execute(Entity entity, IEntity mapEntity)
    {
        mapTooltipController.RemoveTooltip(mapEntity).SafeForget();
        entity.Remove<HideOrderBoardTooltip>();
    }
}

/// <summary>Opens the window of a tapped board.</summary>
public sealed class ShowTradingPopupSystem(WindowManager windowManager) : ReactiveSystem
{
    protected override Filter GetFilter(World world) =>
        world.CreateFilter<ShowBuildingPopup>().Include<IsOrderBoard>().Exclude<Busy>();

    protected override void Execute(Entity entity)
    {
        entity.Remove<ShowBuildingPopup>();
        windowManager.Show(new OrderBoardViewModel());
    }
}
