using Core.GameState;
using Core.PlayerProfile;
using Core.Purchasing.Inventory;
using Core.Purchasing.Store;
using Core.Setup;

namespace Core.Purchasing.Runtime;

/// <summary>
/// The only way to the store. It sells one thing at a time; whoever starts a purchase gives the goods when they hear that it
/// was paid. What is delivered while nobody waits goes to the <see cref="InventoryManager"/>.
/// </summary>
[Setup(Grant = [SetupID.Billing], Dependency = [SetupID.GDPR, SetupID.Profile, SetupID.Inventory])]
public sealed partial class PurchaseManager : ISetupable, IStoreListener
{
    private IReadOnlyList<CatalogueProduct>? _catalog;
    private bool _available;
    private bool _initialized;

    // The one that is under way.
    private Purchase? _purchase;

    /// <summary>Whether the store sells everything that the game wants to sell.</summary>
    public bool Available => _available || Common.Device.WindowsUniversal;

    /// <summary>Whether there is a way to the store now.</summary>
    public bool IsReachable => Store.IsReachable;

    [Inject]
    private IStore Store { get; set; } = null!;

    [Inject]
    private StoreCatalogue Catalogue { get; set; } = null!;

    [Inject]
    private EventDispatcher Dispatcher { get; set; } = null!;

    [Inject]
    private ProfileManager ProfileManager { get; set; } = null!;

    [Inject]
    private InventoryManager InventoryManager { get; set; } = null!;

    [Inject]
    private IGameStateHolder StateHolder { get; set; } = null!;

    [Inject]
    private PurchaseTracker Tracker { get; set; } = null!;

    private PurchaseLedger Ledger => ProfileManager.Get<PurchaseLedger>();

    public async Flow<bool> Setup()
    {
        if (InventoryManager.HasPaidPurchases)
        {
            // The game may have been killed just before it could do so.
            ForgetPaidPurchases().SafeForget();
        }

        _initialized = false;
        _catalog = [.. Catalogue.Products];
        Log.Info(string.Join('\n', _catalog
            .Select(product => $"[PurchaseManager] {product.Type}: {product.ID}")
            .Prepend($"[PurchaseManager] Initialize with {_catalog.Count} products")));
        Store.Initialize(_catalog, this);
        await Flow.WaitUntil(() => _initialized);
        return Available;
    }

    /// <summary>The price as the player reads it; none while the store doesn't know it.</summary>
    public string? GetPrice(Product product) => GetProduct(product.StoreSpecificID)?.PriceText;

    public StoreProduct? GetProduct(string storeID) => Store.Products.FirstOrDefault(product => product.ID == storeID);

    /// <summary>Lets the player pay for a product. One of the two is called in the end, perhaps at once.</summary>
    public void Purchase(
        Product product,
        PurchaseStatistic statistic,
        Action<Purchase>? onSuccess = null,
        Action<Purchase, StoreFailure>? onFailure = null)
    {
        statistic.Screen = StateHolder.CurrState?.Name;
        var purchase = new Purchase(product, statistic, onSuccess, onFailure);
        if (!Available)
        {
            onFailure?.Invoke(purchase, StoreFailure.ProductUnavailable);
            return;
        }

        if (_purchase is not null)
        {
            throw new InvalidOperationException(
                "[PurchaseManager] Purchase: Already in progress! Can't perform any purchases before previous purchase is complete");
        }

        Log.Info($"[PurchaseManager] Initiate purchase: {product.StoreSpecificID}");
        _purchase = purchase;
        InventoryManager.AddPurchase(purchase);
        try
        {
            Store.Purchase(product.StoreSpecificID);
        }
        catch (Exception error)
        {
            Log.Exception(error, $"[PurchaseManager] The store can't sell {product.StoreSpecificID}: {error.Message}");
            Fail(GetProduct(product.StoreSpecificID), StoreFailure.Unknown);
        }
    }

    void IStoreListener.OnInitialized()
    {
        Log.Info(string.Join('\n', Store.Products
            .Select(product => $"[PurchaseManager] {product.ID}")
            .Prepend($"[PurchaseManager] Initialized with {Store.Products.Count} products")));
        if (_catalog?.All(product => GetProduct(product.ID) is not null) == true)
        {
            _catalog = null;
            _available = true;
        }

        _initialized = true;
        Dispatcher.Dispatch(new PurchaseEvent(PurchaseEvent.INITIALIZED));
    }

    void IStoreListener.OnInitializeFailed(StoreFailure reason, string? message)
    {
        Log.Info($"[PurchaseManager] Billing failed to initialize - {reason}" + (message is null ? "" : $", message {message}"));
        _available = false;
        _initialized = true;
    }

    /// <summary>A purchase ends, whatever those do wrong who hear of it.</summary>
    private static void Try(Action action)
    {
        try
        {
            action();
        }
        catch (Exception error)
        {
            Log.Exception(error);
        }
    }
}
