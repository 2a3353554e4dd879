using System.Diagnostics.CodeAnalysis;
using Core.Common;
using Game.OrderBoard.Configs;

namespace Game.OrderBoard.Controller;

/// <summary>Counts the orders of a day, which ends at an hour of the clock on the player's wall.</summary>
public sealed partial class OrderBoardController
{
    public void IncrementStreak() => OrderBoardRecord.StreakOrdersCount++;

    /// <summary>What the latest order has brought the player to. Each tier is reached by exactly one order.</summary>
    public bool TryGetRewardStreakTier([NotNullWhen(true)] out StreakRewardConfig? tier)
    {
        tier = GetStreakRewardConfig(OrderBoardRecord.StreakOrdersCount);
        return tier is not null;
    }

    public bool StreakCounterExpired() => IsActive
        && Context.Model is not null
        && (OrderBoardRecord.StreakIntervalEndDate < 1 || TimeMachine.NowSeconds() >= OrderBoardRecord.StreakIntervalEndDate);

    /// <summary>Begins a new day. The first one keeps what was counted before it.</summary>
    public void ResetStreakCounter()
    {
        var record = OrderBoardRecord;
        if (record.StreakIntervalEndDate != 0)
        {
            record.StreakOrdersCount = 0;
        }

        record.StreakIntervalEndDate = GetEndOfDay();
    }

    private long GetEndOfDay() => TimeMachine.TotalSeconds(TimeMachine.EndOfDay(Config.SchedulerUpdate));

    private StreakRewardConfig? GetStreakRewardConfig(int count) =>
        Config.StreakRewardConfigs.FirstOrDefault(tier => tier.NumberOfOrders == count);
}

/// <summary>Begins the new day as soon as the old one has passed.</summary>
public sealed class OrderBoardStreakScheduler(OrderBoardController controller) : ITick
{
    public void Tick()
    {
        if (controller.StreakCounterExpired())
        {
            controller.ResetStreakCounter();
        }
    }
}
