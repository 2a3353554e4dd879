using Core.Items;
using Game.Location;
using Game.Merge.Data;

namespace Game.Kovra;

public sealed partial class MergeRecord
{
    /// <summary>The slots of the merge inventory; null is a free one. The list may be shorter than the inventory.</summary>
    public IReadOnlyList<MergeItemRecord?> Inventory => _inventory;

    /// <summary>The first free slot of the list; -1 when there is none.</summary>
    public int GetEmptyInventoryCellIndex() => _inventory.IndexOf(null);

    public int CalcInventoryFreeSlots(int inventorySize) => inventorySize - _inventory.Count(slot => slot is not null);

    /// <summary>Stores an item that has been taken off the board.</summary>
    public void AddItemToInventory(MergeItemRecord item)
    {
        Note(item);
        item.Id = MergeItemRecord.INVALID_ID;
        item.Position = AxialPosition.Zero;
        var free = GetEmptyInventoryCellIndex();
        if (free < 0)
        {
            _inventory.Add(item);
        }
        else
        {
            _inventory[free] = item;
        }

        SetDirty();
    }

    public MergeItemRecord? RemoveFromInventory(ItemReference reference) =>
        RemoveFromInventory(_inventory.FindIndex(slot => slot?.Reference.Equals(reference) == true));

    /// <summary>Empties a slot and gives back what was in it. The slot stays.</summary>
    public MergeItemRecord? RemoveFromInventory(int index)
    {
        if (index < 0 || index >= _inventory.Count || _inventory[index] is not { } item)
        {
            return null;
        }

        Note(item);
        _inventory[index] = null;
        SetDirty();
        return item;
    }
}
