using Core.Common.Collections;
using Engine.Assets;

namespace Core.Items;

/// <summary>What an item costs, and what it costs to make it available.</summary>
public sealed class ItemCost
{
    [Needed]
    private readonly ItemReference _item = ItemReference.None;
    [RangeLimit(1)]
    private readonly int _price;
    [RangeLimit(0)]
    private readonly int _unlockPrice;

    public ItemReference Item => _item;

    public int Price => _price;

    public int UnlockPrice => _unlockPrice;
}
