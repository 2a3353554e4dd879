/*
 * Moves an item dropped onto a closet from the board into the merge inventory. TryDrop calls
 * AddToInventoryAction, which relies on _hasInventoryFreeCell as OnBeginDrag read it, so a cell
 * freed during the drag isn't noticed.
 */
using Game.Merge.Data;
using Game.Merge.Events;
using Game.Merge.UI;

namespace Game.Merge;

/// <summary>The closet: what is dropped onto it waits in the merge inventory.</summary>
public sealed partial class MergeBoardManager
{
    public bool CanBeAddedToInventory(MergeBoardCell cell) => cell.Item is { } item && CanBeAddedToInventory(item);

    public bool CanBeAddedToInventory(MergeItemRecord item) =>
        !item.HasComponent<StorageItemComponent>() && !Config.IsFactory(item.Reference);

    private bool AddToInventoryAction(MergeBoardCell source, MergeBoardCell closet)
    {
        var item = source.Item!;
        if (!CanBeAddedToInventory(item) || !_hasInventoryFreeCell)
        {
            PutBack(source);
            source.FlyFromCellAnim(closet, fast: true, bounce: false);
            // Asked again to choose the message: an unsuitable item is called wrong even if the
            // inventory is full as well.
            if (CanBeAddedToInventory(item))
            {
                View.ShowInventoryFull(closet);
            }
            else
            {
                View.ShowWrongItem(closet);
            }

            // True for a refusal too, because the item is already back; false would make OnEndDrag
            // put it back again and show the tutorial alert.
            return true;
        }

        View.ShowInventoryGlowItem(closet, item.Reference);
        HintManager.TrackUserActionForAnalytics(MergeHintType.Inventory, item);
        TakeOff(source);
        Record.AddItemToInventory(item);
        Dispatcher.Dispatch(new MergeItemEvent(MergeItemEvent.MOVED_TO_INVENTORY, item));
        ClearSelection();
        Play(SoundConfig.MergeItemAddToInventory);
        return true;
    }
}
