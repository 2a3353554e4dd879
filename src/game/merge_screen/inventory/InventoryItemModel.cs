using Core.Items;

namespace Game.Merge.UI;

/// <summary>One slot of the inventory: with an item, empty, or still to be bought.</summary>
public sealed class InventoryItemModel(int index)
{
    public bool IsHide { get; set; }

    public int Index { get; } = index;

    /// <summary>What lies in it.</summary>
    public ItemReference? Reference { get; set; }

    /// <summary>What it costs to open it.</summary>
    public ConsumablePack? Price { get; set; }
}
