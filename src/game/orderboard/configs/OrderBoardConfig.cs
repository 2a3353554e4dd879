using Core.Common.Collections;
using Engine.Assets;

namespace Game.OrderBoard.Configs;

/// <summary>What people order, and what they give for it.</summary>
public sealed class OrderBoardConfig : ConfigAsset
{
    [RangeLimit(1)]
    private readonly int _numberOfOrders = 3;
    [RangeLimit(0)]
    private readonly int _schedulerUpdateHour;
    [Needed]
    private readonly List<ItemMetaEnergyCostConfig> _itemCostsConfig = [];
    [Needed]
    private readonly List<OrderConfig> _orderConfigs = [];
    [Needed]
    private readonly List<StreakRewardConfig> _streakConfigs = [];

    /// <summary>How many orders hang on the board at a time.</summary>
    public int NumberOfOrders => _numberOfOrders;

    /// <summary>The hour of the next day at which the streak begins anew.</summary>
    public int SchedulerUpdate => _schedulerUpdateHour;

    /// <summary>What may be ordered.</summary>
    public IReadOnlyList<ItemMetaEnergyCostConfig> ItemCostsConfig => _itemCostsConfig;

    public IReadOnlyList<OrderConfig> OrderConfigs => _orderConfigs;

    public IReadOnlyList<StreakRewardConfig> StreakRewardConfigs => _streakConfigs;
}
