/*
 * Sends payment events and the paying property to KTS. The property is set once at start-up from
 * the stored history, and again by Track when the first payment comes in.
 */
using Core.Analytics;
using Core.Common;
using Core.PlayerProfile;

namespace Core.Purchasing.Runtime;

/// <summary>Reports payments, and whether the player has ever paid.</summary>
public sealed class PurchaseTracker
{
    private const string Paying = "paying";

    [Inject]
    private IProfileManager ProfileManager { get; set; } = null!;

    [Inject]
    private ProductConfig Config { get; set; } = null!;

    [Inject]
    private KTS KTS { get; set; } = null!;

    private PaymentProfile Payments => ProfileManager.Get<PaymentProfile>();

    /// <summary>Reports a payment that the history has just taken in.</summary>
    public void Track(Purchase purchase)
    {
        // Relies on the purchase being in the history already: the first one then counts 1. Later
        // ones need no update, as the property is true by then.
        if (Payments.PaymentCnt == 1)
        {
            KTS.SetProperty(Paying, true);
        }

        // The metadata must be set before this call; the exclamation mark checks nothing, and null
        // would throw below.
        var (product, metadata, statistic) = (purchase.Product, purchase.Metadata!, purchase.Statistic);
        KTS.LogEvent("payments_client", new()
        {
            ["currency"] = metadata.Currency,
            ["price"] = Hundredths((float)metadata.Price),
            ["usd_price"] = Hundredths(product.USD),
            ["store_id"] = metadata.StoreID,
            ["transaction_id"] = metadata.TransactionID,
            ["transaction_time"] = purchase.Timestamp,
            ["payload"] = purchase.Payload,
            ["screen"] = statistic.Screen,
            ["campaign"] = statistic.Campaign,
            ["category"] = statistic.Category,
            ["type"] = statistic.Type,
            ["item"] = statistic.Item,
            ["segment"] = statistic.Segment,
            ["position"] = statistic.Position,
            ["discount"] = product.Discount,
            ["value"] = product.Evaluate(Config.Currency),
        });
    }

    /// <summary>
    /// Turns 4.99 into 499. Rounding matters because a float product may fall just short of the
    /// whole number, and the cast alone would cut off a cent.
    /// </summary>
    private static int Hundredths(float price) => (int)MathF.Round(price * 100);

    /// <summary>
    /// Covers players who paid in an earlier run, and reports false for those who never did.
    /// </summary>
    [EventHandler(ApplicationEventSignal.SETUPED)]
    private void TrackPaying() => KTS.SetProperty(Paying, Payments.PaymentCnt > 0);
}
