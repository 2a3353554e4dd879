using Core.Common;
using Core.Purchasing.Store;

namespace Core.Purchasing.Runtime;

// The game may be killed at any moment, and what was paid for must arrive once: never twice, never not at all. What lies on
// the disk, line by line, while somebody buys something:
//
//   inventory   the purchase P has begun
//   store       the payment T waits for the game to take it
//   profile     T is in the history, and the goods of P are among the rewards that the player is owed
//   store       T is taken
//   inventory   P is forgotten
//
// Killed before the third line, the game gets T again at its next start, while nobody waits for it:
//
//   inventory   the goods of P wait to be given       }  in any order
//   profile     T is in the history                   }
//   store       T is taken
//   inventory   P is forgotten
//   profile     the goods of P are among the rewards     (as soon as a place has been entered)
//   inventory   nothing waits any more
//
// Killed anywhere else, it gets again what it has done already. The PurchaseLedger, a part of the profile, tells it so.
//
// Each line about the profile stands for both of its files: damage may lead back to the earlier state, and the store and the
// inventory must not have forgotten more than that one knows.
public sealed partial class PurchaseManager
{
    void IStoreListener.ProcessPurchase(StoreProduct product)
    {
        if (!Available)
        {
            throw new InvalidOperationException(
                "[PurchaseManager] Billing is not initialized! Can't process any purchase before init");
        }

        Log.Info($"[PurchaseManager] ProcessPurchase: {product.ID}");
        if (Ledger.IsPaid(product.TransactionID))
        {
            ProcessAgain(product);
        }
        else if (_purchase is null)
        {
            Succeed(InventoryManager.ProcessInventoryPurchase(product), product);
        }
        else if (_purchase.Product.StoreSpecificID == product.ID || Constants.Editor)
        {
            Succeed(_purchase, product);
        }
        else
        {
            throw new InvalidOperationException(
                $"[PurchaseManager] Product ID mismatch! {_purchase.Product.StoreSpecificID} vs {product.ID}");
        }
    }

    /// <summary>Plays a payment that arrives while nobody waits for it.</summary>
    public void DebugInventory(Product product)
    {
        var delivery = GetProduct(product.StoreSpecificID)! with { TransactionID = $"{Rng.NewGuid()}" };
        Succeed(InventoryManager.ProcessInventoryPurchase(delivery), delivery);
    }

    private void ProcessAgain(StoreProduct product)
    {
        if (!Ledger.IsGranted(product.TransactionID) && !InventoryManager.HasTransaction(product.TransactionID))
        {
            InventoryManager.ProcessInventoryPurchase(product);
        }

        Confirm(product).SafeForget();
    }

    private void Succeed(Purchase purchase, StoreProduct product)
    {
        StopWaiting("success");
        Log.Info($"[PurchaseManager] purchase success: {purchase.Product.ID}");
        ProfileManager.Get<PaymentProfile>().AddPurchase(purchase);
        Ledger.Pay(purchase.Payload, product.TransactionID);
        purchase.Metadata = new PurchaseMetadata(product);
        HandOver(purchase);
        purchase.Clear();
        Dispatcher.Dispatch(new PurchaseEvent(PurchaseEvent.SUCCESS, purchase));
        Try(() => Tracker.Track(purchase));
        _purchase = null;
        Confirm(product).SafeForget();
    }

    /// <summary>Lets the buyer have what was paid for. If that goes wrong, they get it like goods for which nobody waits.</summary>
    private void HandOver(Purchase purchase)
    {
        try
        {
            purchase.OnSuccess?.Invoke(purchase);
        }
        catch (Exception error)
        {
            Log.Exception(error, $"[PurchaseManager] {purchase.Product.ID} was paid but can't be given now: {error.Message}");
            if (!Ledger.IsGranted(purchase.Metadata!.TransactionID))
            {
                InventoryManager.HandlePurchase(purchase, purchase.Metadata.TransactionID);
            }

            Try(() => purchase.OnFailure?.Invoke(purchase, StoreFailure.Unknown));
        }
    }

    /// <summary>Tells the store that the payment is in safe hands, as soon as it is.</summary>
    private async Flow Confirm(StoreProduct product)
    {
        await Flow.WhenAll(ProfileManager.WhenSaved(), InventoryManager.WhenSaved());
        Store.Confirm(product.TransactionID);
        InventoryManager.RemovePaidPurchases();
    }

    private async Flow ForgetPaidPurchases()
    {
        await ProfileManager.WhenSaved();
        InventoryManager.RemovePaidPurchases();
    }
}
