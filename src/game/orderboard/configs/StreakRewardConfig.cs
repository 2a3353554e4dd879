using Core.Common.Collections;
using Core.Items;

namespace Game.OrderBoard.Configs;

/// <summary>What the player gets for so many orders in a day.</summary>
public sealed class StreakRewardConfig
{
    private readonly int _index;
    [RangeLimit(1)]
    private readonly int _numberOfOrders = 1;
    private readonly List<ConsumablePack> _rewards = [];

    /// <summary>Its number in reports.</summary>
    public int Index => _index;

    public int NumberOfOrders => _numberOfOrders;

    public IReadOnlyList<ConsumablePack> Rewards => _rewards;
}
