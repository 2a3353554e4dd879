using Core.ActionQueue;
using Core.Common;
using Core.GameState;
using Core.JsonCore;
using Core.PlayerProfile;
using Core.Purchasing.Runtime;
using Core.Purchasing.Store;
using Core.Setup;

namespace Core.Purchasing.Inventory;

/// <summary>
/// Keeps, in a file of its own, purchases that have begun and goods that are still to be given. Whenever a place has been
/// entered, it has the goods given.
/// </summary>
[Setup(Grant = [SetupID.Inventory])]
public sealed class InventoryManager : ISetupable, ILateTick, IQueueActionProducer
{
    public const string INVENTORY_FILE = "InventoryPurchases.json";

    private const double PauseAfterFailure = 2;

    private readonly List<IInventoryHandler> _handlers = [];
    private Inventory _inventory = new();

    // The name under which a damaged file is kept before what could be read of it takes its place.
    private string? _keepOldAs;
    private bool _dirty;
    private double _pausedUntil;

    [Inject]
    private IActionQueue ActionQueue { get; set; } = null!;

    [Inject]
    private IGameStateHolder StateHolder { get; set; } = null!;

    [Inject]
    private ProductConfigRepository ProductConfig { get; set; } = null!;

    [Inject]
    private IProfileManager ProfileManager { get; set; } = null!;

    private PurchaseLedger Ledger => ProfileManager.Get<PurchaseLedger>();

    public Flow<bool> Setup()
    {
        _inventory = Load();
        return Flow.FromResult(true);
    }

    /// <summary>Remembers a purchase that begins: should it be delivered after a restart, the game still knows what it was.</summary>
    public void AddPurchase(Purchase purchase)
    {
        Log.Info($"[Inventory] persist purchase: {purchase.Product.StoreSpecificID}");
        _inventory.AddPurchase(purchase.Clone());
        _dirty = true;
    }

    /// <summary>Forgets a purchase that came to nothing.</summary>
    public void RemovePurchase(Purchase purchase) => RemovePurchases(stored => stored.Payload == purchase.Payload);

    /// <summary>Whether it knows purchases that the profile knows to be paid.</summary>
    public bool HasPaidPurchases => _inventory.HasPurchase(Ledger.IsPaid);

    /// <summary>Forgets what the profile knows to be paid. That must be saved, or damage could make the profile forget it, too.</summary>
    public void RemovePaidPurchases() => RemovePurchases(Ledger.IsPaid);

    public Purchase? GetPurchase(string storeID) => _inventory.GetPurchase(storeID);

    /// <summary>Ends when the disk knows all that has changed until now.</summary>
    public Flow WhenSaved() => Flow.WaitUntil(() => !_dirty);

    /// <summary>Takes in what the store delivers while nobody waits for it.</summary>
    public Purchase ProcessInventoryPurchase(StoreProduct product)
    {
        Log.Info("[PurchaseManager] Inventory purchase - lookup purchase");
        var purchase = _inventory.GetPurchase(product.ID, unless: Ledger.IsPaid) ?? CreatePurchase(product.ID);
        HandlePurchase(purchase, product.TransactionID);
        return purchase;
    }

    /// <summary>Keeps the goods of a purchase until they can be given.</summary>
    public void HandlePurchase(Purchase purchase, string transactionID)
    {
        _inventory.AddTransaction(new PurchaseTransaction(purchase, transactionID));
        _dirty = true;
        if (_handlers.Exists(handler => handler.Handle(purchase)))
        {
            RemoveTransaction(purchase.Payload);
            return;
        }

        Log.Info($"[Inventory] persist unhandled purchase: {purchase.Product.StoreSpecificID}");
        _inventory.AddUnhandled(purchase);
    }

    /// <summary>Whether goods that were paid with this payment are still to be given.</summary>
    public bool HasTransaction(string transactionID) =>
        _inventory.Transactions.Any(transaction => transaction.TransactionID == transactionID);

    /// <summary>Adds a feature that gives such goods itself, and offers it what still waits.</summary>
    public void AddHandler(IInventoryHandler handler)
    {
        if (_handlers.Contains(handler))
        {
            return;
        }

        _handlers.Add(handler);
        _handlers.Sort((one, other) => other.Priority.CompareTo(one.Priority));
        foreach (var purchase in _inventory.GetUnhandled().Where(handler.Handle))
        {
            Log.Info($"[Inventory] process unhandled purchase: {purchase.Product.StoreSpecificID}");
            RemoveTransaction(purchase.Payload);
        }
    }

    public void RemoveHandler(IInventoryHandler handler) => _handlers.Remove(handler);

    /// <summary>The goods have been given.</summary>
    public void RemoveTransaction(PurchaseTransaction transaction)
    {
        if (_inventory.HasTransaction(transaction))
        {
            RemoveTransaction(transaction.Payload);
        }
    }

    public Flow Produce(Type? previous, Type current)
    {
        foreach (var transaction in _inventory.Transactions)
        {
            ActionQueue.Enqueue(InventoryQueueActionPriorities.RestorePurchase, new RestorePaymentQueueAction(transaction));
        }

        return Flow.Completed;
    }

    public void LateTick()
    {
        if (!_dirty || Clock.Current.RealTime < _pausedUntil)
        {
            return;
        }

        try
        {
            Save();
        }
        catch (Exception error)
        {
            _pausedUntil = Clock.Current.RealTime + PauseAfterFailure;
            Log.Exception(error, $"[Inventory] {INVENTORY_FILE} can't be saved and will be tried again: {error.Message}");
        }
    }

    private Inventory Load()
    {
        try
        {
            var inventory = InventoryReader.Read(Persistence.LoadUnsafe(INVENTORY_FILE) ?? "", out var broken);
            if (broken.Count > 0)
            {
                _keepOldAs = Persistence.FindFreeName(INVENTORY_FILE);
                _dirty = true;
                Log.Warning($"[Inventory] {INVENTORY_FILE} is damaged and kept as {_keepOldAs}: {string.Join("; ", broken)}");
            }

            return inventory;
        }
        catch (Exception error)
        {
            // What can't be read now may be readable later, so that nothing may take its place.
            var name = Persistence.FindFreeName(INVENTORY_FILE);
            Log.Exception(error, $"[Inventory] {INVENTORY_FILE} can't be read and is kept as {name}: {error.Message}");
            Persistence.Move(INVENTORY_FILE, name, @override: false);
            return new Inventory();
        }
    }

    [Inject]
    private void Install() => ActionQueue.Install(this);

    private void RemovePurchases(Predicate<Purchase> which) => _dirty |= _inventory.RemovePurchases(which);

    private void Save()
    {
        if (_keepOldAs is { } name)
        {
            Persistence.Copy(INVENTORY_FILE, name);
            _keepOldAs = null;
        }

        Persistence.Save(INVENTORY_FILE, Json.Serialize(_inventory));
        _dirty = false;
    }

    private void RemoveTransaction(string payload)
    {
        _inventory.RemoveTransaction(payload);
        _dirty = true;
    }

    private Purchase CreatePurchase(string storeID)
    {
        Log.Info("[PurchaseManager] Inventory purchase - create purchase");
        var product = ProductConfig.GetStoreSpecific(storeID) ?? _inventory.GetProduct(storeID)
            ?? throw new InvalidOperationException($"[PurchaseManager] Can't create inventory purchase - unknown product id: {storeID}");
        return new Purchase(product, new PurchaseStatistic
        {
            Category = PurchaseCategory.INVENTORY,
            Screen = StateHolder.CurrState?.FullName?.ToLowerInvariant(),
        });
    }
}
