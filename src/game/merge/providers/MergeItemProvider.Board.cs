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
        if (Record.Count(item) < amount)
        {
            return false;
        }

        Record.LeaveToTransaction(item, -amount);
        var loose = Math.Min(amount, Record.CountLoose(item));
        for (var i = 0; i < loose; i++)
        {
            var taken = Record.RemoveItem(item)!;
            ItemRemoved?.Invoke(taken, -1);
        }

        if (amount > loose)
        {
            Fill(Record.FindStorage(item)!, loose - amount);
        }

        return true;
    }

    private bool Give(ItemReference item, int amount)
    {
        var storage = Record.FindStorage(item);
        var placed = CountForBoard(amount, GetFreeSpace(), storage is not null);
        if (placed < amount && storage is null)
        {
            return false;
        }

        Record.LeaveToTransaction(item, amount);
        if (placed < amount)
        {
            Fill(storage!, amount - placed);
        }

        Record.AddToJournal(item);
        for (var i = 0; i < placed; i++)
        {
            var given = model.Config.MergeBoard.Equip(Record.AddItem(item, storage));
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

        var hasStorage = Record.FindStorage(item) is not null;
        var onBoard = CountForBoard(amount, GetFreeSpace() - placed, hasStorage);
        placed += onBoard;
        return hasStorage || onBoard == amount;
    }

    /// <summary>How many of a gift go onto the board. The others go into the storage.</summary>
    private static int CountForBoard(int amount, int freeSpace, bool hasStorage) =>
        hasStorage && FillMode == MergeFillMode.FillStorageFirst ? 0 : Math.Min(amount, freeSpace);

    private void Fill(MergeItemRecord storage, int amount)
    {
        Record.Fill(storage, amount);
        StorageUpdated?.Invoke(storage, amount);
    }

    private int GetFreeSpace() => (int)(MergeRecord.BoardSize.X * MergeRecord.BoardSize.Y) - Record.Board.Count;
}
