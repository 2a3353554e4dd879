using Core.Common.Collections;
using Core.Items;
using Engine.Assets;

namespace Game.OrderBoard.Configs;

/// <summary>A kind of orders.</summary>
public sealed class OrderConfig
{
    [RangeLimit(0)]
    private readonly float _orderProbability;
    private readonly OrderDifficulty _orderDifficulty;
    private readonly RangeInt _costInMetaEnergy = new();
    private readonly RangeInt _numberOfItemTypes = new();
    [Needed]
    private readonly List<ItemRange> _rewards = [];

    /// <summary>How often it comes, compared with the others.</summary>
    public float OrderProbability => _orderProbability;

    public OrderDifficulty OrderDifficulty => _orderDifficulty;

    /// <summary>What everything that is ordered is worth together.</summary>
    public RangeInt CostInMetaEnergy => _costInMetaEnergy;

    /// <summary>How many different things are ordered.</summary>
    public RangeInt NumberOfItemTypes => _numberOfItemTypes;

    public IReadOnlyList<ItemRange> Rewards => _rewards;
}

/// <summary>An item, and between which amounts of it chance decides.</summary>
public readonly record struct ItemRange(ItemReference Reference, RangeInt AmountRange);
