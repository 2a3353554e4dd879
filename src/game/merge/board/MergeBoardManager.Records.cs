using Game.Merge.Data;
using Game.Merge.Events;

namespace Game.Merge;

/// <summary>Keeps the cells in step with the saved board where others change it.</summary>
public sealed partial class MergeBoardManager
{
    /// <summary>Shows the whole board anew.</summary>
    public void Refresh()
    {
        RefreshDragItem();
        foreach (var cell in View.Grid.Cells)
        {
            if (cell.Item is { } shown && !Record.IsOnBoard(shown))
            {
                cell.SetItem(null);
            }
        }

        foreach (var item in Record.Board.Values)
        {
            GetItemCell(item)!.RefreshItem(item);
        }
    }

    [EventHandler(MergeItemRecordEvent.ADDED, "ItemRecord")]
    [EventHandler(MergeItemEvent.ADDED_TO_FIELD, "Item")]
    private void OnItemAdded(MergeItemRecord item)
    {
        if (_view is null || !Record.IsOnBoard(item))
        {
            return;
        }

        if (GetItemCell(item) is not { } cell)
        {
            Log.Error($"[MergeBoardManager] OnItemAdded: cell not found for item at {item.Position}");
            return;
        }

        if (cell.Item != item)
        {
            cell.SetItem(item);
            if (Context.IsBoardOpen)
            {
                // It comes from no place on the screen.
                cell.BounceAppear();
            }
        }
    }

    [EventHandler(MergeItemRecordEvent.REMOVED)]
    private void OnItemRemoved(MergeItemRecord itemRecord)
    {
        // A record of another location's board, or one from the inventory, is shown nowhere.
        if (_view is null || GetItemCell(itemRecord) is not { } cell || cell.Item != itemRecord)
        {
            return;
        }

        if (cell == _dragged)
        {
            InterruptDragItem();
        }

        cell.SetItem(null);
        if (cell == _selected)
        {
            ClearSelection();
        }
    }

    [EventHandler(MergeItemRecordEvent.UPDATED)]
    private void OnItemUpdated(MergeItemRecord itemRecord)
    {
        if (_view is not null && Record.IsOnBoard(itemRecord))
        {
            GetItemCell(itemRecord)?.UpdateContentView();
        }
    }
}
