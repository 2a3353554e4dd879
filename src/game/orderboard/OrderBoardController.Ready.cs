using Core.Items;
using Game.OrderBoard.ECS.Components;
using Game.OrderBoard.Records;

namespace Game.OrderBoard.Controller;

/// <summary>Lets the board on the map tell when the player has all that somebody ordered.</summary>
public sealed partial class OrderBoardController
{
    private bool IsItemNeededForOrders(ItemReference item) =>
        Orders.Any(order => order.ItemRequirements.Any(pack => pack.Reference.Equals(item)));

    private bool IsAllItemsInStockOfRequirements(OrderRecord order) => order.ItemRequirements.All(IsInStock);

    private void UpdateOrderBoardsEntitiesTooltipStatus()
    {
        if (_entity is not { IsDestroyed: false })
        {
            return;
        }

        // Each kind of mark keeps the systems of the other one from seeing the board.
        var board = EcsController.GetEntity(_entity.InstanceId);
        if (Orders.Any(IsAllItemsInStockOfRequirements))
        {
            board.Remove<HideOrderBoardTooltip>();
            board.Add<ShowOrderBoardTooltip>();
        }
        else
        {
            board.Remove<ShowOrderBoardTooltip>();
            board.Add<HideOrderBoardTooltip>();
        }
    }

    [EventHandler(ItemEvent.CHANGE)]
    private void HandleItemChange(ItemReference item)
    {
        if (IsActive && IsItemNeededForOrders(item))
        {
            UpdateOrderBoardsEntitiesTooltipStatus();
        }
    }
}
