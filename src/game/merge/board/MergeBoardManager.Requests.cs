/*
 * Answers the events UNLOCK, TRASH and UNDO for single items on the board. Unlocking is paid in
 * coins and opens the shop when they don't suffice. Trashing notes the item's reference and
 * position, from which a later undo makes a new item.
 */
using Bank;
using Core.Items;
using Game.Location;
using Game.Merge.Data;
using Game.Merge.Events;

namespace Game.Merge;

/// <summary>What the panel of the selected item asks for: buying it free, throwing it away, bringing it back.</summary>
public sealed partial class MergeBoardManager
{
    private const float BankTimeout = 1;

    // By it the panel knows that the item can be brought back.
    private const int TrashedId = -1;

    /// <summary>
    /// Undo reaches back one step, as each trashing overwrites both fields. Only the reference is
    /// kept, not the record, so what the old record's components held doesn't return.
    /// </summary>
    private ItemReference? _lastTrashItem;
    private AxialPosition _lastTrashPosition;

    [Inject]
    private ItemCostManager ItemCostManager { get; set; } = null!;

    [Inject]
    private PlayerItems ItemConfig { get; set; } = null!;

    [Inject]
    private BankMediator BankMediator { get; set; } = null!;

    /// <summary>Offers the player more coins or energy.</summary>
    public void OpenBank(string type = BankPopupModel.COIN) =>
        BankMediator.Show(new BankPopupModel($"{GameStateContext.AnalyticsSource}_merge", type), BankTimeout);

    [EventHandler(MergeItemEvent.UNLOCK)]
    private void OnItemUnlock(MergeItemRecord item)
    {
        // A second press on the button must not be paid again.
        if (!item.IsLocked())
        {
            return;
        }

        var price = new ConsumablePack(ItemConfig.Coin, -ItemCostManager.GetUnlockPrice(item.Reference));
        var transaction = new Transaction(price, "unlock_item");
        // Paid before the net is touched: if the coins are refused, the item stays locked.
        if (!ItemManager.Apply(transaction))
        {
            OpenBank();
            return;
        }

        Record.Free<LockedItemComponent>(item);
        var cell = GetItemCell(item)!;
        cell.UpdateContentView();
        UnlockAdjacentCells(cell);
        // Must follow Record.Free, since TrackLocker looks through the whole board for remaining
        // nets and would still count this one.
        TrackLocker(item, "paid", transaction.Payload);
        Record.AddToJournal(item.Reference);
        Dispatcher.Dispatch(new MergeItemEvent(MergeItemEvent.UPDATED, item));
        Dispatcher.Dispatch(new MergeItemEvent(MergeItemEvent.UNLOCKED, item));
        TellChanges();
    }

    [EventHandler(MergeItemEvent.TRASH)]
    private void OnItemTrash(MergeItemRecord item)
    {
        // The cell must still show this very record; one already taken off, or whose place another
        // item has, is ignored.
        if (_view is null || GetItemCell(item) is not { } cell || cell.Item != item || TutorialInputLocker.IsTutorialCell(cell))
        {
            return;
        }

        TakeOff(cell);
        View.ClearSelection();
        _selected = null;
        _lastTrashItem = item.Reference;
        _lastTrashPosition = item.Position;
        // Set before the event goes out, so its listeners already see the mark.
        item.Id = TrashedId;
        Dispatcher.Dispatch(new MergeItemEvent(MergeItemEvent.TRASHED, item));
        TellChanges();
        Play(SoundConfig.MergeItemTrash);
    }

    [EventHandler(MergeItemEvent.UNDO)]
    private void OnItemUndo()
    {
        if (_lastTrashItem is not { } trashed)
        {
            return;
        }

        // The old cell itself may serve if it's still empty. Without a free cell the remembered
        // item is kept, and undo can be tried again.
        if (GetEmptyCell(_lastTrashPosition, includeOrigin: true) is not { } cell)
        {
            View.ShowNoFreeSpace();
            return;
        }

        var item = CreateItem(cell, trashed);
        SelectItem(null);
        Dispatcher.Dispatch(new MergeItemEvent(MergeItemEvent.UPDATED, item));
        TellChanges(isRestored: true);
        Play(SoundConfig.MergeItemUndo);
    }
}
