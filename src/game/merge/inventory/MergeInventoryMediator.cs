/*
 * Shows the inventory window in a loop and carries out its two actions, moving an item to the
 * board and buying a slot. ShowInventory ends the run before and starts RunInventory, which builds
 * a model with OnMoveToField and OnUnlockCell as callbacks and waits until the window is hidden.
 * Both callbacks change the records first and then the model in _currentModel, so they need a run
 * to have set it. Leaving the window for the bank leads to another round; closing it otherwise
 * ends the run.
 */
using Bank;
using Core.Audio;
using Core.GameState;
using Core.Items;
using Core.PlayerProfile;
using Core.UI.Components.Window;
using Game.Audio;
using Game.Kovra;
using Game.Merge;
using Game.Merge.Events;
using Game.Merge.MergeHints;
using Game.Merge.UI;

namespace Game.Inventory;

/// <summary>Runs the merge inventory, where items wait beside the board, and does what the player asks for in its window.</summary>
public sealed class MergeInventoryMediator : IDisposable
{
    private InventoryPopupModel? _currentModel;
    private CancellationTokenSource? _tokenSource;

    /// <summary>Whether another item can be stored.</summary>
    public bool HasFreeCell => MergeRecord.CalcInventoryFreeSlots(InventoryRecord.InventorySize) > 0;

    [Inject]
    private WindowManager WindowManager { get; set; } = null!;

    [Inject]
    private PlayerItems ItemConfig { get; set; } = null!;

    [Inject]
    private ItemManager ItemManager { get; set; } = null!;

    [Inject]
    private IMergeContext Context { get; set; } = null!;

    [Inject]
    private IProfileManager ProfileManager { get; set; } = null!;

    [Inject]
    private MergeInventoryConfig Config { get; set; } = null!;

    [Inject]
    private BankMediator BankMediator { get; set; } = null!;

    [Inject]
    private EventDispatcher Dispatcher { get; set; } = null!;

    [Inject]
    private MergeBoardHintManager HintManager { get; set; } = null!;

    [Inject]
    private IGameStateContext GameStateContext { get; set; } = null!;

    [Inject(Optional = true)]
    private IAudioManager? AudioManager { get; set; }

    [Inject]
    private SoundConfig SoundConfig { get; set; } = null!;

    private MergeRecord MergeRecord => Context.Record;

    private MergeInventoryRecord InventoryRecord => ProfileManager.Get<MergeInventoryRecord>();

    public void ShowInventory()
    {
        // The old source must be cancelled before the field is overwritten, or nothing could stop
        // the earlier run any more.
        CancelAndDispose(ref _tokenSource);
        _tokenSource = new CancellationTokenSource();
        RunInventory(_tokenSource.Token).SafeForget();
    }

    /// <summary>What the player pays for one more slot.</summary>
    public ConsumablePack CalcPriceForClosedItem()
    {
        // With costs of 10 and 20, size 7 gives index 0 and a price of 10; size 9 gives 2, clamped
        // to 1, so 20. The list needs at least one cost, since Clamp throws when the upper bound
        // is below the lower.
        var bought = InventoryRecord.InventorySize - MergeInventoryRecord.INIT_SIZE;
        return new ConsumablePack(ItemConfig.Coin, Config.SlotCosts[Math.Clamp(bought, 0, Config.SlotCosts.Count - 1)]);
    }

    /// <summary>Puts a stored item back on the board, near its middle; false when there is no room.</summary>
    public bool OnMoveToField(int index)
    {
        // The place is looked up before anything is removed, so on a full board the item stays in
        // the inventory.
        if (MergeRecord.GetEmptyPosition(MergeBoardManager.BoardCenter, includeOrigin: true) is not { } position)
        {
            AudioManager?.PlaySound(SoundConfig.MergeItemUndo);
            return false;
        }

        if (MergeRecord.RemoveFromInventory(index) is not { } item)
        {
            return false;
        }

        // The position must be set before AddItem and the event, so that the record and the
        // listeners get the item at its new place.
        item.Position = position;
        MergeRecord.AddItem(item);
        Dispatcher.Dispatch(new MergeItemEvent(MergeItemEvent.ADDED_TO_FIELD, item));
        _currentModel!.ItemModels[index].Reference = null;
        AudioManager?.PlaySound(SoundConfig.MergeItemAddToInventory);
        return true;
    }

    /// <summary>Buys the closed slot; false when the player can't pay it.</summary>
    public bool OnUnlockCell(int index)
    {
        var slot = _currentModel!.ItemModels[index];
        // A slot without a price is already open and can't be bought. The negative amount makes
        // the transaction a payment, and only if it succeeds does the inventory grow.
        if (slot.Price is not { } price
            || !ItemManager.Apply(new Transaction(new ConsumablePack(price.Reference, -price.Amount), "inventory_upgrade")))
        {
            return false;
        }

        InventoryRecord.InventorySize++;
        slot.Price = null;
        // The next price is calculated from the size just raised. Going from 27 to 28 reaches
        // MAX_SIZE, so no further closed slot appears.
        if (InventoryRecord.InventorySize < MergeInventoryRecord.MAX_SIZE)
        {
            _currentModel.AddClosedItem(CalcPriceForClosedItem());
        }

        return true;
    }

    public void Dispose() => CancelAndDispose(ref _tokenSource);

    private async Flow RunInventory(CancellationToken token)
    {
        // Held over all rounds, the bank included, and released by using however the method ends.
        using var hintLock = HintManager.HoldHints();
        while (!token.IsCancellationRequested)
        {
            // Each round builds its model from the records, so slots bought and items moved in the
            // round before are shown.
            var model = _currentModel = new InventoryPopupModel(
                InventoryRecord.InventorySize, MergeRecord.Inventory, CalcPriceForClosedItem())
            {
                MoveToField = OnMoveToField,
                UnlockItem = OnUnlockCell,
            };
            // The token isn't passed to the waits. A cancelled run goes on until the current
            // window is hidden and stops at the next check of the loop.
            await WindowManager.Show(model).HideCompletion;
            if (!model.IsOpenBank)
            {
                return;
            }

            // After shopping the player finds the inventory open again.
            var source = $"{GameStateContext.AnalyticsSource}_merge";
            await BankMediator.ShowImmediate(new BankPopupModel(source, BankPopupModel.COIN)).HideCompletion;
        }
    }
}
