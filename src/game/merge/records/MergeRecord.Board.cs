using Core.Items;
using Game.Location;
using Game.Merge;
using Game.Merge.Data;
using Game.Merge.Utils;

namespace Game.Kovra;

public sealed partial class MergeRecord
{
    private static readonly AxialPosition[] s_ringsAroundZero =
        [.. GridUtils.GetPositionsAround(AxialPosition.Zero, (int)Math.Max(BoardSize.X, BoardSize.Y) - 1)];

    /// <summary>Puts a new item on a free cell.</summary>
    public MergeItemRecord AddItem(ItemReference item, AxialPosition position)
    {
        var record = new MergeItemRecord(item, position);
        AddItem(record);
        return record;
    }

    /// <summary>Puts a new item on the free cell nearest to another item, or to the upper left corner.</summary>
    public MergeItemRecord AddItem(ItemReference item, MergeItemRecord? originPositionItem)
    {
        var position = GetEmptyPosition(originPositionItem?.Position ?? AxialPosition.Zero, originPositionItem is null)
            ?? throw new InvalidOperationException("There is no free space on merge board");
        return AddItem(item, position);
    }

    /// <summary>Puts an item that there is already on the free cell whose position it carries, under a new id.</summary>
    public void AddItem(MergeItemRecord itemRecord)
    {
        _maxId = _maxId + 1 ?? throw new InvalidOperationException("MergeRecord is not initialized");
        Note(itemRecord);
        itemRecord.Id = _maxId.Value;
        _board.Add(itemRecord.Id, itemRecord);
        _fillMatrix.Set(itemRecord.Position.X, itemRecord.Position.Y);
        AddToJournal(itemRecord.Reference);
    }

    public void MoveItem(MergeItemRecord item, AxialPosition position)
    {
        _fillMatrix.Clear(item.Position.X, item.Position.Y);
        _fillMatrix.Set(position.X, position.Y);
        item.Position = position;
    }

    /// <summary>Takes an item off the board and gives it back, if it was there.</summary>
    public MergeItemRecord? RemoveItem(int id)
    {
        if (!_board.TryGetValue(id, out var item))
        {
            return null;
        }

        Note(item);
        _board.Remove(id);
        _fillMatrix.Clear(item.Position.X, item.Position.Y);
        SetDirty();
        return item;
    }

    /// <summary>Takes away one item of a kind: one that lies free on the board, else one from the inventory.</summary>
    public MergeItemRecord? RemoveItem(ItemReference itemReference)
    {
        foreach (var item in _board.Values)
        {
            if (item.Reference.Equals(itemReference) && item.NotLocked())
            {
                return RemoveItem(item.Id);
            }
        }

        return RemoveFromInventory(itemReference);
    }

    /// <summary>Whether the item lies here. Its id alone says little: those of other boards, and of a new one, begin with 1, too.</summary>
    public bool IsOnBoard(MergeItemRecord item) => _board.GetValueOrDefault(item.Id) == item;

    /// <summary>The free cell nearest to a cell, or that cell itself if it may be used.</summary>
    public AxialPosition? GetEmptyPosition(AxialPosition origin, bool includeOrigin)
    {
        if (includeOrigin && IsFree(origin))
        {
            return origin;
        }

        foreach (var offset in s_ringsAroundZero)
        {
            if (IsFree(origin + offset))
            {
                return origin + offset;
            }
        }

        return null;
    }

    private bool IsFree(AxialPosition cell) =>
        BoardSize.Inside(cell.X, cell.Y) && !_fillMatrix.IsSet(cell.X, cell.Y);
}
