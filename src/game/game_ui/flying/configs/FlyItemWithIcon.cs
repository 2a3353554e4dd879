using Core.Items;

namespace Game.FlyItems;

/// <summary>How any other item flies: as its own icon.</summary>
public sealed class FlyItemWithIcon : FlyItemBase, IFlyItemConfig
{
    public FlyItemWithIcon() => OverrideIcon = true;

    public ItemReference ItemReference { get; private set; } = ItemReference.None;

    public FlyItemWithIcon SetupItem(ItemReference item)
    {
        ItemReference = item;
        return this;
    }
}
