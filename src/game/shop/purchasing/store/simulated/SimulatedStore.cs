/*
 * Sells for nothing: Purchase starts Sell, which asks the player, writes the sale down through
 * Charge and hands the product to the listener. A delivery stays in the saved record until Confirm
 * removes it, and Initialize hands over again what is left there. Initialize has to come first,
 * because it sets the record, the catalogue and the listener that the other steps share.
 */
using Core.Common;
using Core.JsonCore;
using Core.Localization;
using Engine.Platform;

namespace Core.Purchasing.Store;

/// <summary>
/// Stands in where the platform has no store. It takes no money, and says so; so that coins keep their worth, it sells only
/// a few things a day.
/// </summary>
public sealed partial class SimulatedStore : IStore
{
    public const string FILE = "SimulatedStore.json";
    public const int SALES_A_DAY = 3;

    private const float LateDelivery = 40;

    private IReadOnlyList<CatalogueProduct> _catalogue = [];
    private IStoreListener _listener = null!;
    private SimulatedStoreRecord _record = new();

    /// <summary>What comes of a purchase once the player has agreed.</summary>
    public enum Outcome
    {
        Delivered,
        Declined,
        Late,
        AfterRestart,
    }

    public bool IsReachable { get; set; } = true;

    /// <summary>What will come of the next purchase.</summary>
    public Outcome Next { get; set; }

    /// <summary>
    /// Described anew at each read, so the price texts follow the localization of that moment.
    /// </summary>
    public IReadOnlyList<StoreProduct> Products => [.. _catalogue.Select(Describe)];

    [Inject]
    private ILocalizationManager Texts { get; set; } = null!;

    public void Initialize(IReadOnlyList<CatalogueProduct> catalogue, IStoreListener listener)
    {
        _record = Load();
        _catalogue = catalogue;
        _listener = listener;
        listener.OnInitialized();
        DeliverAgain().SafeForget();
    }

    /// <summary>
    /// An id outside the catalogue makes First throw here, in the caller, before any sale begins.
    /// </summary>
    public void Purchase(string productID) => Sell(_catalogue.First(product => product.ID == productID)).SafeForget();

    public void Confirm(string transactionID)
    {
        // A transaction that is unknown or already confirmed removes nothing, and the file isn't
        // written.
        if (_record.Deliveries.RemoveAll(delivery => delivery.TransactionID == transactionID) > 0)
        {
            Save();
        }
    }

    private static SimulatedStoreRecord Load()
    {
        try
        {
            return Json.Deserialize<SimulatedStoreRecord>(Persistence.LoadUnsafe(FILE) ?? "") ?? new SimulatedStoreRecord();
        }
        catch (Exception error)
        {
            var name = Persistence.FindFreeName(FILE);
            Log.Warning($"[SimulatedStore] {FILE} can't be read and is kept as {name}: {error.Message}");
            // Moved away because the next Save would overwrite it.
            Persistence.Move(FILE, name, @override: false);
            return new SimulatedStoreRecord();
        }
    }

    // After the call in which the listener hears that all is ready.
    private async Flow DeliverAgain()
    {
        await Flow.NextFrame();
        // Walks a copy, since a listener that confirms during Deliver takes the entry out of the
        // list.
        foreach (var delivery in _record.Deliveries.ToArray())
        {
            Deliver(delivery);
        }
    }

    private async Flow Sell(CatalogueProduct product)
    {
        // Taken and reset before the first await, so a purchase begun while the question is open
        // doesn't get the same outcome.
        var outcome = Next;
        Next = Outcome.Delivered;
        // The player's own answer wins: if they cancel while Declined is set, the listener hears
        // UserCancelled.
        var failure = await Ask(product) ?? (outcome == Outcome.Declined ? StoreFailure.Declined : null);
        var delivery = failure is null ? Charge(product) : null;
        // AfterRestart reports a failure although Charge has saved the delivery, so it stays in
        // the record and the next Initialize delivers it.
        if (delivery is null || outcome == Outcome.AfterRestart)
        {
            _listener.OnPurchaseFailed(Describe(product), failure ?? StoreFailure.Unknown);
            return;
        }

        if (outcome == Outcome.Late)
        {
            await Flow.Delay(LateDelivery);
        }

        Deliver(delivery);
    }

    /// <summary>Why nothing comes of it, if so.</summary>
    private async Flow<StoreFailure?> Ask(CatalogueProduct product)
    {
        if (_record.CountSales() >= SALES_A_DAY)
        {
            await SystemServices.Current.Ask(
                Texts.Localize("store.empty.title"), Texts.Localize("store.empty.text"), Texts.Localize("alert.popup.ok"));
            return StoreFailure.SoldOut;
        }

        // The place of the answer among the buttons below, from 0: cancel is 0 and take is 1.
        // Swapping them would turn a refusal into a sale.
        const int Take = 1;
        var answer = await SystemServices.Current.Ask(
            Texts.Localize(product.Name),
            Texts.Localize("store.ask.text", [Describe(product).PriceText]),
            Texts.Localize("store.ask.cancel"),
            Texts.Localize("store.ask.take"));
        return answer == Take ? null : StoreFailure.UserCancelled;
    }

    /// <summary>Where a player would pay. Nothing is sold that a restart would forget.</summary>
    private SimulatedStoreRecord.Delivery? Charge(CatalogueProduct product)
    {
        var delivery = _record.Sell(product.ID);
        try
        {
            Save();
            return delivery;
        }
        catch (Exception error)
        {
            Log.Exception(error, $"[SimulatedStore] {product.ID} can't be sold: {error.Message}");
            // Undoes in memory what couldn't be saved, so the failed sale neither counts towards
            // the day nor gets delivered later.
            _record.TakeBack(delivery);
            return null;
        }
    }

    private void Deliver(SimulatedStoreRecord.Delivery delivery)
    {
        // A product that the catalogue no longer names is skipped, but its delivery stays in the
        // record.
        if (_catalogue.FirstOrDefault(product => product.ID == delivery.ProductID) is { } product)
        {
            _listener.ProcessPurchase(Describe(product) with { TransactionID = delivery.TransactionID });
        }
    }

    private void Save() => Persistence.Save(FILE, Json.Serialize(_record));

    /// <summary>
    /// The text gets whole dollars and two digits of cents: 4.99 gives 4 and "99", 5.05 gives 5 and
    /// "05".
    /// </summary>
    private StoreProduct Describe(CatalogueProduct product) => new(product.ID, product.Type)
    {
        Price = product.USD,
        PriceText = Texts.Localize("store.price", [(int)product.USD, $"{(int)(product.USD * 100) % 100:00}"]),
        Currency = "USD",
    };
}
