/*
 * Turns presses on cells into selection and use. OnPointerDown selects the cell and notes in
 * _click whether it was selected already, and OnPointerUp acts only if it was. Use then hands the
 * item to the handler that fits its components. The tutorial lock is asked both on press and on
 * release.
 */
using Engine.Ui;
using Game.Merge.Data;
using Game.Merge.UI;

namespace Game.Merge;

/// <summary>The first tap on an item selects it, the next one has it do what it can.</summary>
public sealed partial class MergeBoardManager : IMergeInputHandler
{
    // The present press began on the selected cell.
    private bool _click;

    public void OnPointerDown(MergeBoardCell cell, PointerEvent pointer)
    {
        // The alert appears only when moving is blocked too. If the item may still be dragged, the
        // press is ignored silently.
        if (TutorialInputLocker.IsBlocked(cell.Item, MergeInputType.Click))
        {
            if (TutorialInputLocker.IsBlocked(cell.Item, MergeInputType.Move))
            {
                UITutorialLocker.ShowTutorialAlert();
            }

            return;
        }

        if (cell.Item is null || cell.Item.HasComponent<BoardHoleComponent>())
        {
            View.ClearSelection();
            SelectItem(null);
            return;
        }

        // Must be compared before _selected is overwritten. Pressing a newly chosen cell gives
        // false, and pressing it again gives true.
        _click = cell == _selected;
        _selected = cell;
        View.SetSelectedCell(cell.Position);
        SelectItem(cell.Item);
        Play(SoundConfig.MergeItemClick);
    }

    public void OnPointerUp(MergeBoardCell cell, PointerEvent pointer)
    {
        // What lies in the fog can't be used, whatever it is.
        if (_click && cell.Item is { } item && item.IsVisible() && !TutorialInputLocker.IsBlocked(item, MergeInputType.Click))
        {
            Use(cell, item);
        }
    }

    /// <summary>
    /// The first match wins, so an item with both a factory and a storage component acts as a
    /// factory. Bonus items come last and must not be locked.
    /// </summary>
    private void Use(MergeBoardCell cell, MergeItemRecord item)
    {
        if (item.GetComponent<FactoryItemComponent>() is { } factory)
        {
            TryCollectFactoryResult(cell, factory);
        }
        else if (item.GetComponent<StorageItemComponent>() is { } storage)
        {
            GetItemOutOfStorage(cell, storage);
        }
        else if (item.HasComponent<InventoryItemComponent>())
        {
            InventoryMediator.ShowInventory();
        }
        else if (item.GetComponent<LootboxItemComponent>() is { } lootbox)
        {
            LootboxClicked(cell, lootbox);
        }
        else if (item.NotLocked() && Config.IsBonusItem(item.Reference))
        {
            ConsumeBonus(cell);
        }
    }
}
