using Core.Items;
using Game.Items;
using Game.OrderBoard.Records;
using TransactionSource = Game.OrderBoard.Records.TransactionSource;

namespace Game.OrderBoard.Controller;

/// <summary>How an order leaves the board.</summary>
public sealed partial class OrderBoardController
{
    /// <summary>Below 0 when it doesn't hang there any more.</summary>
    public int PlaceOf(OrderRecord order) => OrderBoardRecord.ActualOrders.IndexOf(order);

    /// <summary>Takes what was ordered and gives the reward, all of it or nothing.</summary>
    /// <param name="order">The order.</param>
    /// <param name="rewardAnchorId">From where on the screen the reward flies.</param>
    /// <param name="isPaid">Whether what is missing was paid for.</param>
    /// <param name="transaction">What was taken and given.</param>
    public bool CompleteOrder(OrderRecord order, string rewardAnchorId, bool isPaid, out Transaction? transaction)
    {
        transaction = null;
        if (PlaceOf(order) < 0)
        {
            return false;
        }

        var held = order.ItemRequirements.Where(IsInStock).ToList();
        if (!isPaid && order.ItemRequirements.Except(held).FirstOrDefault() is { } missing)
        {
            Log.Error($"OrderBoardController: not enough items {missing.Reference}");
            return false;
        }

        transaction = new Transaction(
            [.. held.Select(pack => pack.Negate()), .. order.OrderRewards],
            TransactionSource.DONE_ORDER,
            new AnchorContext().AddItems(order.OrderRewards.Select(pack => pack.Reference), rewardAnchorId));
        return ItemManager.Apply(transaction) && Remove(order);
    }

    /// <summary>Gives the reward for nothing, for developers.</summary>
    public bool CompleteOrderFree(OrderRecord order)
    {
        var place = PlaceOf(order);
        if (place < 0 || !ItemManager.Apply(new Transaction(order.OrderRewards, TransactionSource.DONE_ORDER)))
        {
            return false;
        }

        IncrementStreak();
        Remove(order);
        RegenerateOrdersToLimit(place);
        return true;
    }

    private bool Remove(OrderRecord order)
    {
        OrderBoardRecord.SetDirty();
        return OrderBoardRecord.ActualOrders.Remove(order);
    }
}
