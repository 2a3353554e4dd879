using Engine.Ui;
using Game.Merge.Data;
using Game.Merge.UI;

namespace Game.Merge;

/// <summary>The player drags an item over the board.</summary>
public sealed partial class MergeBoardManager
{
    private MergeBoardCell? _dragged;

    // The cell under the finger. A quick one may reach it before the drag is told.
    private MergeBoardCell? _targetCell;
    private bool _hasInventoryFreeCell;

    // The last answer of CanDrop, and for which items it was given.
    private (MergeItemRecord? Source, MergeItemRecord? Target, bool CanDrop) _lastCheck;

    public void OnPointerEnter(MergeBoardCell cell, PointerEvent pointer) => _targetCell = cell;

    public void OnPointerExit(MergeBoardCell cell, PointerEvent pointer)
    {
        _click = false;
        _targetCell = null;
    }

    public void OnBeginDrag(MergeBoardCell cell, PointerEvent pointer)
    {
        if (_dragged is not null || TutorialInputLocker.IsBlocked(cell.Item, MergeInputType.Move))
        {
            return;
        }

        _click = false;
        cell.InterruptFly();
        if (cell.Item is not { } item || !CanMoveItem(item))
        {
            return;
        }

        HintManager.AddHintLock();
        _dragged = cell;
        _selected = cell;
        _hasInventoryFreeCell = InventoryMediator.HasFreeCell;
        View.ClearSelection();
        cell.HideItem();
        View.DragItem.BeginDragItem(item, pointer.WorldPosition);
    }

    public void OnDrag(MergeBoardCell cell, PointerEvent pointer)
    {
        if (_dragged is not { Item: { } source } || TutorialInputLocker.IsBlocked(source, MergeInputType.Move))
        {
            return;
        }

        View.DragItem.MoveDragItem(pointer.WorldPosition);
        if (_targetCell is { Item: { } target } && _targetCell != _dragged && CanDropCached(source, target))
        {
            View.SetGlow(_targetCell, pointer);
        }
        else
        {
            View.ClearGlow();
        }
    }

    /// <summary>Breaks off a drag: the item is back in its cell.</summary>
    public void InterruptDragItem()
    {
        _selected?.ShowItem();
        _selected?.InterruptFly();
        _click = false;
        MergeBoardCell.CellPointerId = MergeBoardCell.NO_POINTER;
        _view?.ClearSelection();
        EndDrag();
    }

    /// <summary>The same, and nothing is selected any more.</summary>
    private void RefreshDragItem()
    {
        InterruptDragItem();
        ClearSelection();
    }

    /// <summary>Takes back all that shows a drag, and gives what was under the finger.</summary>
    private MergeBoardCell? EndDrag()
    {
        var target = _targetCell;
        _targetCell = null;
        _lastCheck = default;
        if (_dragged is { } source)
        {
            _dragged = null;
            HintManager.RemoveHintLock();
            View.ClearGlow();
            View.DragItem.EndDragItem();
            source.ShowItem();
        }

        return target;
    }

    private bool CanDropCached(MergeItemRecord source, MergeItemRecord target)
    {
        if (_lastCheck.Source != source || _lastCheck.Target != target)
        {
            _lastCheck = (source, target, CanDrop(source, target));
        }

        return _lastCheck.CanDrop;
    }

    /// <summary>Whether dropping one item onto the other does more than change their places.</summary>
    private bool CanDrop(MergeItemRecord source, MergeItemRecord target)
    {
        if (TutorialInputLocker.IsBlockByTutorial(_targetCell!))
        {
            return false;
        }

        if (source.Reference.Equals(target.Reference) && target.IsVisible() && CanBeMerged(source) && CanBeMerged(target))
        {
            return true;
        }

        if (source.GetComponent<BoosterItemComponent>() is { } booster && CanApplyBooster(booster, target))
        {
            return true;
        }

        return Config.GetFactory(target.Reference) is { } factory
            ? CanAddToFactory(factory, source, target)
            : target.HasComponent<InventoryItemComponent>() && _hasInventoryFreeCell && CanBeAddedToInventory(source);
    }
}
