/*
 * Builds the developer page from two groups, one for orders and one for the streak. While
 * Context.Model is null the order list is empty and the streak starts from 0, since the record is
 * reached through the model. Every streak control ends in SetStreakCount.
 */
using Core.Admin.Cheat;
using Core.Items;
using Game.OrderBoard.Records;
using TransactionSource = Game.OrderBoard.Records.TransactionSource;

namespace Game.OrderBoard.Controller;

/// <summary>The page of the developer menu.</summary>
public sealed partial class OrderBoardController : ICheatProvider
{
    public IEnumerable<CheatList> Cheats => [new("Orders", new CheatItem.GroupV(GetOrdersCheats(), GetStreakCheats()))];

    private static string PrintOrderCheat(OrderRecord order) => $"Order [{Names(order.ItemRequirements)}] [{Names(order.OrderRewards)}]";

    private static string Names(IEnumerable<ConsumablePack> packs) => string.Join("; ", packs.Select(pack => pack.Reference.AssetName));

    private CheatItem.GroupV GetOrdersCheats() => new(
    [
        .. Context.Model is null ? [] : Orders.Select(order => new CheatItem.GroupH(new CheatItem.Button("Complete", () => CompleteOrderFree(order)))
        {
            Title = PrintOrderCheat(order),
        }),
        new CheatItem.Button("Regenerate orders", ClearAndRegenerateOrders),
    ]);

    private CheatItem.GroupH GetStreakCheats() => new(
        new CheatItem.IncrementInt(Context.Model is null ? 0 : OrderBoardRecord.StreakOrdersCount, SetStreakCount),
        new CheatItem.Button("Reset streak", () => SetStreakCount(0)),
        new CheatItem.Button("Next tier", NextTier))
    {
        Title = "Streak",
    };

    private void ClearAndRegenerateOrders()
    {
        // Emptied first, so that the refill finds no orders and forces easy ones.
        OrderBoardRecord.ActualOrders.Clear();
        RegenerateOrdersToLimit();
    }

    /// <summary>
    /// Pays a tier only on an exact match, and again each time its number is set. With tiers at 3
    /// and 5, setting 4 pays nothing.
    /// </summary>
    private int SetStreakCount(int count)
    {
        OrderBoardRecord.StreakOrdersCount = count;
        if (GetStreakRewardConfig(count) is { } tier)
        {
            ItemManager.Apply(new Transaction(tier.Rewards, TransactionSource.DONE_ORDER));
        }

        return count;
    }

    private void NextTier()
    {
        // Strictly above the count: at 3, with tiers at 3 and 5, this picks 5. Past the last tier
        // MinBy gives null and nothing changes.
        var next = Config.StreakRewardConfigs.Where(tier => tier.NumberOfOrders > OrderBoardRecord.StreakOrdersCount)
            .MinBy(tier => tier.NumberOfOrders);
        if (next is not null)
        {
            SetStreakCount(next.NumberOfOrders);
        }
    }
}
