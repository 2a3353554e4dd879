/*
 * Brings new items onto the board from three sources: the queue of waiting lootboxes, storages and
 * lootboxes already lying there. Each path first finds a free cell, then takes from the source,
 * creates the item in the cell, animates it and dispatches events. Use calls the two tap handlers
 * for the pressed cell, while TryAddLootbox and FindStorageToTap are open to other classes.
 */
using Core.Items;
using Game.Merge.Data;
using Game.Merge.Events;
using Game.Merge.UI;
using Game.Search;

namespace Game.Merge;

/// <summary>Storages and lootboxes: each tap brings an item out.</summary>
public sealed partial class MergeBoardManager
{
    [Inject]
    private LootboxController LootboxController { get; set; } = null!;

    [Inject]
    private SearchService SearchService { get; set; } = null!;

    /// <summary>Puts the next waiting lootbox onto the board, as near to the middle as it can lie.</summary>
    public void TryAddLootbox()
    {
        if (!LootboxController.HasLootbox)
        {
            View.ShowHint("lootbox.none");
            return;
        }

        // The cell is sought before anything is dequeued, so on a full board the lootbox keeps
        // waiting in the queue.
        if (GetEmptyCell(BoardCenter, includeOrigin: true) is not { } cell)
        {
            View.ShowNoFreeSpace();
            return;
        }

        if (!LootboxController.TryLootboxDequeue(out var lootbox, out var component))
        {
            return;
        }

        var item = new MergeItemRecord(lootbox, cell.Position);
        item.AddComponent(component);
        Record.AddItem(item);
        cell.SetItem(item);
        View.FlyFromLootbox(cell);
        Dispatcher.Dispatch(new MergeItemEvent(MergeItemEvent.ADDED_TO_FIELD, item));
        Play(SoundConfig.LootboxDrop);
    }

    /// <summary>The storage out of which a tap brings such an item now; none when it is empty, or the board is full.</summary>
    public MergeItemRecord? FindStorageToTap(ItemReference content) =>
        HasEmptyCell
        && Record.FindStorage(content) is { } storage
        && storage.IsVisible()
        && storage.GetComponent<StorageItemComponent>()!.Amount > 0
            ? storage
            : null;

    private void GetItemOutOfStorage(MergeBoardCell cell, StorageItemComponent storage)
    {
        var item = cell.Item!;
        // An empty storage still reacts to the tap, but STORAGE_EMPTY goes out only if the search
        // finds its content on the map. Nothing is created or counted down.
        if (storage.Amount == 0)
        {
            View.ShowEmptyStorage(cell);
            cell.TapStorage();
            if (SearchService.HasItemOnMap(storage.ContentItem))
            {
                Dispatcher.Dispatch(new MergeEvent(MergeEvent.STORAGE_EMPTY));
            }

            return;
        }

        // Checked before the amount changes, so a tap on a full board costs the storage nothing.
        if (GetEmptyCell(cell.Position, includeOrigin: false) is not { } free)
        {
            View.ShowNoFreeSpace(cell);
            return;
        }

        HintManager.TrackUserActionForAnalytics(MergeHintType.StoreTap, item);
        Record.Fill(item, -1);
        var content = CreateItem(free, storage.ContentItem);
        cell.TapStorage();
        free.FlyFromCellAnim(cell, fast: false, bounce: true);
        Dispatcher.Dispatch(new MergeStorageEvent(MergeStorageEvent.CHANGE, storage.ContentItem, -1));
        Dispatcher.Dispatch(new MergeItemEvent(MergeItemEvent.UPDATED, item));
        Dispatcher.Dispatch(new MergeItemEvent(MergeItemEvent.EXTRACTED_FROM_STORAGE, content));
    }

    private void LootboxClicked(MergeBoardCell cell, LootboxItemComponent lootbox)
    {
        var item = cell.Item!;
        // The lootbox still occupies its own cell here, so even its last item needs another free
        // one.
        if (GetEmptyCell(cell.Position, includeOrigin: false) is not { } free)
        {
            View.ShowNoFreeSpace(cell);
            return;
        }

        // The drop is chosen before the amount goes down. If there is none, the exception leaves
        // the lootbox as it was.
        var drop = LootboxController.GetItemFromLootbox(item.Reference)
            ?? throw new ArgumentException($"[Lootbox] lootbox.ref {item.Reference} can't create merge item");
        HintManager.TrackUserActionForAnalytics(MergeHintType.LootboxTap, item);
        // Reduced first, so the tracking and the test below see what remains.
        lootbox.ReduceAmount();
        ItemTracker.TrackTransaction(new Transaction(new ConsumablePack(drop, 1), "lootbox"));
        LootboxController.TrackDropItem(item.Reference, lootbox.Amount, lootbox.MaxAmount);

        var content = CreateItem(free, drop);
        free.FlyFromCellAnim(cell, fast: false, bounce: true);
        if (lootbox.Amount > 0)
        {
            cell.TapStorage();
            Dispatcher.Dispatch(new MergeItemEvent(MergeItemEvent.UPDATED, item));
        }
        else
        {
            // At 0 the lootbox leaves the record and its cell, and the selection that pointed to
            // it is dropped. The local item keeps its reference readable for the tracking that
            // follows.
            TakeOff(cell);
            ClearSelection();
            LootboxController.TrackEmpty(item.Reference, lootbox.MaxAmount);
        }

        Dispatcher.Dispatch(new MergeItemEvent(MergeItemEvent.ADDED_TO_FIELD, content));
        Play(SoundConfig.LootboxOpen);
    }
}
