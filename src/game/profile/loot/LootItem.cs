/*
 * Describes one line of an item table: which item, how many, and in the derived classes the chance
 * or weight by which LootExtensions picks it.
 */
using Core.Common.Collections;
using Core.Items;
using Engine.Assets;

namespace Game.Items;

public class LootItem : ILootItem
{
    [Needed]
    private readonly ItemReference _itemReference = ItemReference.None;
    /// <summary>
    /// LootExtensions.Resolve draws the amount from this range, while GetLootDump takes its upper
    /// end.
    /// </summary>
    [RangeLimit(0)]
    private readonly RangeInt _amountRange = new(1, 1);

    public ItemReference ItemReference => _itemReference;

    public RangeInt AmountRange => _amountRange;
}

public sealed class ProbableLootItem : LootItem, IProbable
{
    [RangeLimit(0, 1)]
    private readonly float _probability = 1;

    public float Probability => _probability;
}

public sealed class WeightedLootItem : LootItem, IWeighted
{
    private readonly float _weight = 1;

    public float Weight => _weight;
}
