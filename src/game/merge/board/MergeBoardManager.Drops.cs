/*
 * Settles a drag once the finger lifts. OnEndDrag takes the target from EndDrag and hands it to
 * TryDrop, which chooses by what lies there: an empty cell means a move, a closet takes the item
 * in, and any other item goes to MergeItems. Whatever is refused ends with the item selected in
 * its source cell again.
 */
using Engine.Ui;
using Game.Merge.Data;
using Game.Merge.UI;

namespace Game.Merge;

/// <summary>The player lets go of a dragged item.</summary>
public sealed partial class MergeBoardManager
{
    /// <summary>
    /// Nope refuses nothing by itself. Merge lets a drop through only onto an item with the same
    /// reference, AddToInventory only onto a closet; both rule out an empty cell.
    /// </summary>
    private MergeTutorialAction _moveTutorialAction;

    /// <summary>Lets a tutorial allow only one kind of drop.</summary>
    public void SetMoveTutorialAction(MergeTutorialAction action) => _moveTutorialAction = action;

    public void OnEndDrag(MergeBoardCell cell, PointerEvent pointer)
    {
        if (_dragged is not { } source)
        {
            return;
        }

        var isAllowed = !TutorialInputLocker.IsBlocked(source.Item, MergeInputType.Move);
        // EndDrag empties _targetCell and _dragged, so the target has to come from its return
        // value.
        var target = EndDrag();
        Play(SoundConfig.MergeItemDrop);
        // TryDrop stands last because it changes the board and needs a target that isn't null. A
        // drop beside the board or onto the item's own cell is put back without an alert.
        if (!isAllowed
            || target is null
            || target == source
            || TutorialInputLocker.IsBlockByTutorial(target)
            || !TryDrop(source, target))
        {
            PutBack(source);
            View.ReturnFromSelected(source);
            if (target is not null && target != source)
            {
                // Only lessons refuse a drop.
                UITutorialLocker.ShowTutorialAlert();
            }
        }
    }

    /// <summary>False when a tutorial wants something else.</summary>
    private bool TryDrop(MergeBoardCell source, MergeBoardCell target)
    {
        if (target.Item is null)
        {
            return _moveTutorialAction == MergeTutorialAction.Nope && Move(source, target);
        }

        if (target.Item.HasComponent<InventoryItemComponent>())
        {
            return _moveTutorialAction != MergeTutorialAction.Merge && AddToInventoryAction(source, target);
        }

        if (_moveTutorialAction == MergeTutorialAction.AddToInventory
            || (_moveTutorialAction == MergeTutorialAction.Merge && !source.Item!.Reference.Equals(target.Item.Reference)))
        {
            return false;
        }

        MergeItems(source, target);
        if (_selected is not null)
        {
            View.SetSelectedCell(_selected.Position);
        }

        // True even if MergeItems only let the item fly back; false would bring up the tutorial
        // alert.
        return true;
    }

    private bool Move(MergeBoardCell source, MergeBoardCell target)
    {
        var item = source.Item!;
        // The item is held in a local, since the source cell is emptied before the target gets it.
        source.SetItem(null);
        _selected = target;
        target.SetItem(item);
        Record.MoveItem(item, target.Position);
        PutBack(target);
        View.ReturnFromSelected(target);
        return true;
    }

    /// <summary>The item is in its cell again, and selected.</summary>
    private void PutBack(MergeBoardCell cell)
    {
        SelectItem(cell.Item);
        View.SetSelectedCell(cell.Position);
    }
}
