using Game.OrderBoard.Configs;

namespace Game.OrderBoard.Model;

/// <summary>How far the player has come today.</summary>
/// <param name="StreakCounter">Orders served.</param>
/// <param name="StreakIntervalEndDate">When that begins anew, in seconds of the clock on the wall.</param>
/// <param name="StreakRewardConfigs">What there is to reach.</param>
public sealed record OrderStreakInfo(int StreakCounter, long StreakIntervalEndDate, IReadOnlyList<StreakRewardConfig> StreakRewardConfigs)
{
    /// <summary>After so many orders there is nothing more to reach.</summary>
    public int Maximum => StreakRewardConfigs.Max(tier => tier.NumberOfOrders);

    /// <summary>Whether only the last tier is left to reach after so many orders.</summary>
    public bool IsLastTierNext(int count) => StreakRewardConfigs.All(tier => tier.NumberOfOrders <= count || tier.NumberOfOrders == Maximum);
}
