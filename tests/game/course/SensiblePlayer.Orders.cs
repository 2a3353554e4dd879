using Core.Items;
using Game.OrderBoard.Controller;

/// <summary>Makes what people have ordered at home, and gives it to them.</summary>
internal partial class SensiblePlayer
{
    /// <summary>Sees to the order that is least work. False where nobody can order anything.</summary>
    protected bool ServeOrders()
    {
        if (Find<OrderBoardController>() is not { IsActive: true } board)
        {
            return false;
        }

        var missing = board.Orders.Select(order => order.ItemRequirements.Where(pack => !board.IsInStock(pack)).ToList())
            .MinBy(packs => packs.Sum(pack => 1 << LevelOf(pack.Reference)))!;
        if (missing.Count > 0)
        {
            // What is wanted besides would be merged on the way to the best.
            See(missing.MaxBy(pack => LevelOf(pack.Reference))!);
        }
        else
        {
            Think("give what was ordered");
            OnBoard(() => TapIfThere("Tasks/Content/Orders/Order/Button/Give"));
        }

        return true;
    }

    private static int LevelOf(ItemReference item) => Merge.Config.MergeBoard.GetItemLevel(item);
}
