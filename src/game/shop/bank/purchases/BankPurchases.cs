/*
 * Carries out what a tile sells, either through the store or by taking items from the player.
 * Purchase hands over to PurchaseManager and goes on in OnSuccess or OnFailure, while
 * ConvertConsumables pays at once. Both then let BankManager.Owe make the model of the reward
 * window and pass it to End, which closes the shop. The visit's IsPurchasing is the shared lock: a
 * failed purchase opens it again, a successful one leaves it set.
 */
using Core.AlertPopup;
using Core.Audio;
using Core.Bank;
using Core.Bank.View;
using Core.Items;
using Core.PlayerProfile;
using Core.Purchasing.Inventory;
using Core.Purchasing.Runtime;
using Core.Purchasing.Store;
using Core.UI.Components.Window;
using Game.Audio;
using Game.UI.Queue;
using Purchasing.UI;

namespace Bank;

/// <summary>
/// What a tap on a tile does. Store tiles are paid with money, the others with items; both end the visit with a window that
/// gives what was bought.
/// </summary>
public sealed class BankPurchases
{
    [Inject]
    private PurchaseManager PurchaseManager { get; set; } = null!;

    [Inject]
    private ItemManager ItemManager { get; set; } = null!;

    [Inject]
    private PlayerItems Items { get; set; } = null!;

    [Inject]
    private BankManager BankManager { get; set; } = null!;

    [Inject]
    private BankMediator BankMediator { get; set; } = null!;

    [Inject]
    private IProfileManager ProfileManager { get; set; } = null!;

    [Inject]
    private WindowManager WindowManager { get; set; } = null!;

    [Inject]
    private QueueWindowManager Queue { get; set; } = null!;

    [Inject]
    private BankTracker Tracker { get; set; } = null!;

    /// <summary>
    /// Optional: without an audio manager purchases work the same, only silently.
    /// </summary>
    [Inject(Optional = true)]
    private IAudioManager? AudioManager { get; set; }

    [Inject]
    private SoundConfig SoundConfig { get; set; } = null!;

    /// <summary>Sells a product for money.</summary>
    public void Purchase(BankPopupModel visit, BankPlace place, BankProductItem item, Product product)
    {
        // The network is checked last, as that check can show an alert, which a tap during an
        // animation or another purchase must not do.
        if (visit.IsAnimating || visit.IsPurchasing || !CheckForNetwork())
        {
            return;
        }

        Tracker.Track("bank_click", place, item);
        // The lock and the waiting window come before the call to the store, so that a callback
        // finds them in place however early it runs.
        visit.IsPurchasing = true;
        // The action given here hides the shop while the store may still be busy, which is why End
        // looks at whether the player has left.
        var wait = new BlockScreenModel(() => BankMediator.Hide().SafeForget());
        WindowManager.Show(wait);
        try
        {
            PurchaseManager.Purchase(product, Describe(place, item), OnSuccess, OnFailure);
        }
        catch (InvalidOperationException error)
        {
            // Something from an earlier visit is still under way.
            Log.Warning(error.Message);
            Fail("bank_failure");
        }

        void OnSuccess(Purchase purchase)
        {
            Log.Info($"[Bank] Purchase success: {purchase.Product.ID}");
            // Owe and Grant get the same payload, which ties the goods to the store's transaction
            // in the ledger.
            var goods = BankManager.Owe(purchase.Payload, product.Packs, TransactionSource.BANK, item.RewardIcon, () => Tracker.Track("bank_purchase", place, item));
            ProfileManager.Get<PurchaseLedger>().Grant(purchase.Payload, purchase.Metadata!.TransactionID);
            // The waiting window goes before End puts the goods on the screen.
            WindowManager.Hide(wait);
            End(visit, goods);
            AudioManager?.PlaySound(SoundConfig.PurchaseSuccess);
        }

        void OnFailure(Purchase purchase, StoreFailure reason)
        {
            Log.Info($"[Bank] Purchase failure: {purchase.Product.ID} with reason: {reason}");
            // For SoldOut the event is still tracked, but neither alert nor sound follows from
            // here.
            Fail(reason == StoreFailure.UserCancelled ? "bank_cancel" : "bank_failure", isTold: reason == StoreFailure.SoldOut);
        }

        void Fail(string @event, bool isTold = false)
        {
            // Opens the lock, so that the player can try again.
            visit.IsPurchasing = false;
            WindowManager.Hide(wait);
            Tracker.Track(@event, place, item);
            // CheckForNetwork shows its own alert when offline, so a failure brings one alert and
            // not two. A cancel skips that check and gets the cancel alert even without a network.
            if (!isTold && (@event == "bank_cancel" || CheckForNetwork()))
            {
                Alert("purchase_cancelled_title", null, "purchase_cancelled_button", new PurchaseCancelledAlertIcon());
                AudioManager?.PlaySound(SoundConfig.PurchaseFail);
            }
        }
    }

    /// <summary>Sells something for other items. Who has too few of them is led to where there are more.</summary>
    public void ConvertConsumables(BankPopupModel visit, BankPlace place, BankConsumableItem item)
    {
        // Paid for once, it must not be paid again while the window closes.
        if (visit.IsPurchasing)
        {
            return;
        }

        Tracker.Track("bank_click", place, item);
        // The full name is needed because plain Purchase means the method of this class here.
        var payload = Core.Purchasing.Runtime.Purchase.NewPayload();
        // Apply both tests and pays: false means that the price was not taken. The player is then
        // sent to the energy tab if energy was asked for, and to the coin tab for anything else.
        if (!ItemManager.Apply(new Transaction(payload, item.Price.Negate(), TransactionSource.BANK_ENERGY)))
        {
            visit.ChangeBank(item.Price.Reference.Equals(Items.Energy) ? BankPopupModel.ENERGY : BankPopupModel.COIN);
            return;
        }

        // Set only after the payment, so that a refused one leaves the tiles usable.
        visit.IsPurchasing = true;
        End(visit, BankManager.Owe(payload, item.Rewards, TransactionSource.BANK_ENERGY, item.RewardIcon, () => Tracker.Track("bank_purchase", place, item)));
        AudioManager?.PlaySound(SoundConfig.HardCurrencySpend);
    }

    /// <summary>
    /// Reads state and segment from the place and not from the bank's current State, so the report
    /// tells where the tapped tile stood, even if the shop has been unfolded since.
    /// </summary>
    private static PurchaseStatistic Describe(BankPlace place, BankItem item) => new()
    {
        Category = PurchaseCategory.BANK,
        Type = item.Type.ToString().ToLowerInvariant(),
        Item = item.ID,
        Segment = place.Segment,
        Tab = place.Bank.TabId,
        Position = place.Position,
        Source = place.Bank.Source,
        BankExpanded = place.State == BankState.Unfolded,
    };

    /// <summary>Closes the shop and shows what was bought. If the player has left already, that waits for its turn.</summary>
    private void End(BankPopupModel visit, BankRewardPopupModel goods)
    {
        // A visit that is already closing can't take a Farewell any more, so the goods go to the
        // queue with the highest priority value. Otherwise Farewell must be set before Hide, which
        // starts the closing.
        if (visit.HideInitiation.IsCompleted)
        {
            Queue.Show(goods, float.MaxValue);
        }
        else
        {
            visit.Farewell = () => WindowManager.Show(goods).HideCompletion;
            BankMediator.Hide().SafeForget();
        }
    }

    /// <summary>
    /// Has a side effect: when offline it shows the alert itself, so callers only need to stop.
    /// </summary>
    private bool CheckForNetwork()
    {
        if (!PurchaseManager.IsReachable)
        {
            Alert("no_internet_title", "no_internet_text", "no_internet_btn", new NoConnectionAlertIcon());
        }

        return PurchaseManager.IsReachable;
    }

    private void Alert(string title, string? text, string button, AlertIcon icon) =>
        WindowManager.Show(new AlertPopupModel(title, null, text, null, button, null, icon));
}

/// <summary>What bought things are paid with.</summary>
public static class TransactionSource
{
    /// <summary>
    /// Marks goods that were paid for in the store.
    /// </summary>
    public const string BANK = "bank";
    /// <summary>
    /// Marks both the price and the goods of a trade for items, whichever item was asked for.
    /// </summary>
    public const string BANK_ENERGY = "bank_energy";
}
