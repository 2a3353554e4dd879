using Core.Purchasing.Store;
using Purchasing.Utils;

namespace Core.Purchasing.Runtime;

// Some stores report a failure while the bank still asks the player for a proof, and deliver after all.
public sealed partial class PurchaseManager
{
    private const float SCA_TIMEOUT = 30;

    // Runs while a failure may still turn out to be none.
    private GameTimer? _scaTimer;

    /// <summary>Whether a failure without a reason is doubtful.</summary>
    public bool WaitsForProof { get; set; } = Common.Device.Ios;

    void IStoreListener.OnPurchaseFailed(StoreProduct? product, StoreFailure reason)
    {
        if (WaitsForProof && reason == StoreFailure.Unknown)
        {
            StopWaiting("restart");
            Log.Info($"[SCATimer] Start for {SCA_TIMEOUT} seconds");
            _scaTimer = new GameTimer(SCA_TIMEOUT, () => Fail(product, reason));
        }
        else
        {
            Fail(product, reason);
        }
    }

    private void StopWaiting(string reason)
    {
        if (_scaTimer is { } timer)
        {
            Log.Info($"[SCATimer] Stop: {reason}\nreal time: {timer.ElapsedRealTime}\ngame time: {timer.ElapsedGameTime}");
            timer.Dispose();
            _scaTimer = null;
        }
    }

    private void Fail(StoreProduct? product, StoreFailure reason)
    {
        if (!Available)
        {
            throw new InvalidOperationException(
                "[PurchaseManager] OnPurchaseFailed: Billing is not initialized! Can't perform fail of any purchase before init");
        }

        Log.Info($"[PurchaseManager] OnPurchaseFailed: {product?.ID ?? "unknown"} with error {reason}");
        if (_purchase is not { } purchase)
        {
            throw new InvalidOperationException($"[PurchaseManager] OnPurchaseFailed: purchase does not exists! Reason: {reason}");
        }

        if (product is not null && product.ID != purchase.Product.StoreSpecificID)
        {
            throw new InvalidOperationException("[PurchaseManager] OnPurchaseFailed: product ID mismatch!");
        }

        // Whatever else went wrong, the store may deliver it one day.
        if (reason == StoreFailure.UserCancelled)
        {
            InventoryManager.RemovePurchase(purchase);
        }

        StopWaiting("failure");
        Try(() => purchase.OnFailure?.Invoke(purchase, reason));
        purchase.Clear();
        Dispatcher.Dispatch(new PurchaseEvent(PurchaseEvent.FAILURE, purchase));
        _purchase = null;
    }
}
