/*
 * Sends analytics events for the booster popup, both when it is shown and when a purchase
 * succeeds.
 */
using Core.Analytics;
using Core.Items;

namespace Game.Boosters.Analytics;

/// <summary>Reports how boosters are sold.</summary>
public sealed class BoostersTracker
{
    [Inject]
    private KTS KTS { get; set; } = null!;

    [Inject]
    private ItemManager ItemManager { get; set; } = null!;

    [Inject]
    private BoostersConfig BoostersConfig { get; set; } = null!;

    [Inject]
    private PlayerItems ItemsConfig { get; set; } = null!;

    public void TrackPurchase(string eventName, ItemReference booster, Transaction? transaction = null)
    {
        // Amount and price are those of the config entry, not read from the transaction, so both
        // events report the same positive figures. An item without an entry would report 0 for
        // both.
        var config = BoostersConfig.GetConfig(booster);

        // Without a transaction there is no payload: what is null isn't reported.
        KTS.LogEvent(eventName, new()
        {
            ["item_name"] = ItemManager.Transcribe(booster),
            ["amount"] = config.PurchaseAmount,
            ["currency"] = ItemManager.Transcribe(ItemsConfig.Coin),
            ["price"] = config.PurchasePrice,
            ["payload"] = transaction?.Payload,
        });
    }
}
