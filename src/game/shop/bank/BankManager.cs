using Bank;
using Core.Bank.View;
using Core.Items;
using Core.PlayerProfile;
using Core.Purchasing.Events;
using Core.Purchasing.Inventory;
using Engine.Drawing;
using Game.Items;
using Game.UI.Queue;
using PendingRewards = Core.RewardManager.RewardManager;
using RewardItem = RewardManager.RewardItem;

namespace Core.Bank;

/// <summary>
/// Owes the player what they have bought, and gives it when they have seen it. That is also true for what arrives only after
/// the game was started again.
/// </summary>
public sealed class BankManager
{
    [Inject]
    private PendingRewards RewardManager { get; set; } = null!;

    [Inject]
    private ProfileManager ProfileManager { get; set; } = null!;

    [Inject]
    private InventoryManager InventoryManager { get; set; } = null!;

    [Inject]
    private BankConfigRepository BankConfigRepository { get; set; } = null!;

    [Inject]
    private QueueWindowManager Queue { get; set; } = null!;

    [Inject]
    private BankTracker Tracker { get; set; } = null!;

    /// <summary>Adds bought goods to what the player is owed, and makes the window that gives them.</summary>
    /// <param name="payload">The purchase's.</param>
    /// <param name="packs">The goods.</param>
    /// <param name="source">What they were bought with.</param>
    /// <param name="icon">What they look like together.</param>
    /// <param name="onTaken">Called when the player has taken them.</param>
    public BankRewardPopupModel Owe(string payload, IEnumerable<IPack> packs, string source, Picture? icon, Action onTaken)
    {
        var popup = new BankRewardPopupModel([.. packs], icon);
        popup.OnClose += RewardManager.Apply;
        popup.OnClose += onTaken;
        RewardManager.Add(new RewardItem(payload, packs, source, new AnchorContext().AddPacks(packs)).HeldFor(popup));
        return popup;
    }

    [EventHandler(RestorePurchaseEvent.RESTORE)]
    private void OnRestorePurchase(PurchaseTransaction transaction)
    {
        var ledger = ProfileManager.Get<PurchaseLedger>();
        if (!ledger.IsGranted(transaction.TransactionID))
        {
            var item = BankConfigRepository.Get(BankPopupModel.COIN)?.GetItemByProduct(transaction.ProductID);
            var goods = Owe(transaction.Payload, transaction.Packs, transaction.Source, item?.RewardIcon, () => Tracker.Track("bank_purchase", transaction));
            ledger.Grant(transaction.Payload, transaction.TransactionID);
            Queue.Show(goods, float.MaxValue);
        }

        Forget(transaction).SafeForget();
    }

    private async Flow Forget(PurchaseTransaction transaction)
    {
        await ProfileManager.WhenSaved();
        InventoryManager.RemoveTransaction(transaction);
    }
}
