/*
 * Ties the shared flight settings to items: FlyItem to the one under which FlyItems maps it,
 * FlyItemMultiTarget to a list that it searches.
 */
using Core.Items;

namespace Game.FlyItems;

/// <summary>How one item flies.</summary>
public sealed class FlyItem : FlyItemBase, IFlyItemConfig
{
    public ItemReference ItemReference { get; init; } = ItemReference.None;
}

/// <summary>How several items fly.</summary>
public sealed class FlyItemMultiTarget : FlyItemBase, ICustomFlyItemConfig
{
    public IReadOnlyList<ItemReference> Items { get; init; } = [];

    public bool IsSuitableFor(ItemReference item) => Items.Contains(item);
}
