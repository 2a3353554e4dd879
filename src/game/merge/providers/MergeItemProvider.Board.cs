using Core.Items;
using Game.Kovra;
using Game.Merge.Data;

namespace Game.Merge;

/// <summary>Where the items are taken from, and where they are put.</summary>
public sealed partial class MergeItemProvider
{
    private MergeRecord Record => model.Record.MergeRecord;

    private bool Take(ItemReference item, int amount)
    {
        if (Get<ConsumablePack>(item).Amount < amount)
        {
            return false;
        }

        var loose = Math.Min(amount, CountLoose(item));
        for (var i = 0; i < loose; i++)
        {
            var taken = Record.RemoveItem(item)!;
            ItemRemoved?.Invoke(taken, -1);
        }

        if (amount > loose)
        {
            Fill(FindStorage(item)!.Value, loose - amount);
        }

        return true;
    }

    private bool Give(ItemReference item, int amount)
    {
        var storage = FindStorage(item);
        var placed = CountForBoard(amount, GetFreeSpace(), storage is not null);
        if (placed < amount)
        {
            if (storage is not { } found)
            {
                return false;
            }

            Fill(found, amount - placed);
        }

        Record.AddToJournal(item);
        for (var i = 0; i < placed; i++)
        {
            var given = model.Config.MergeBoard.Equip(Record.AddItem(item, storage?.Item));
            ItemAdded?.Invoke(given, 1);
        }

        return true;
    }

    /// <summary>Whether the item can be given after others have been placed; if so, those that go onto the board are added.</summary>
    private bool HasRoom(ItemReference item, int amount, ref int placed)
    {
        if (!Record.IsReady)
        {
            // The player hasn't been there yet, and what lies on the board before it is laid out would be lost.
            model.PrepareBoard();
        }

        var hasStorage = FindStorage(item) is not null;
        var onBoard = CountForBoard(amount, GetFreeSpace() - placed, hasStorage);
        placed += onBoard;
        return hasStorage || onBoard == amount;
    }

    /// <summary>How many of a gift go onto the board. The others go into the storage.</summary>
    private static int CountForBoard(int amount, int freeSpace, bool hasStorage) =>
        hasStorage && FillMode == MergeFillMode.FillStorageFirst ? 0 : Math.Min(amount, freeSpace);

    private void Fill((MergeItemRecord Item, StorageItemComponent Storage) storage, int amount)
    {
        storage.Storage.SetAmount(storage.Storage.Amount + amount);
        StorageUpdated?.Invoke(storage.Item, amount);
    }

    private int GetFreeSpace() => (int)(MergeRecord.BoardSize.X * MergeRecord.BoardSize.Y) - Record.Board.Count;

    /// <summary>What lies free on the board or in the inventory.</summary>
    private int CountLoose(ItemReference item) =>
        Record.Board.Values.Count(record => record.Reference.Equals(item) && record.NotLocked())
        + Record.Inventory.Count(record => record?.Reference.Equals(item) == true);

    private (MergeItemRecord Item, StorageItemComponent Storage)? FindStorage(ItemReference content)
    {
        foreach (var item in Record.Board.Values)
        {
            if (item.GetComponent<StorageItemComponent>() is { } storage && storage.ContentItem.Equals(content))
            {
                return (item, storage);
            }
        }

        return null;
    }
}
