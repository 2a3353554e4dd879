namespace Core.Purchasing.Store;

/// <summary>
/// Where the player pays. What they have paid is delivered, and delivered again at each start, until the game confirms
/// that it is in safe hands.
/// </summary>
public interface IStore
{
    /// <summary>Whether there is a way to the store now.</summary>
    bool IsReachable { get; }

    /// <summary>What it sells, with its own prices; nothing before it is initialized.</summary>
    IReadOnlyList<StoreProduct> Products { get; }

    /// <summary>Gets ready to sell what the catalogue names. From then on the listener hears what comes of it.</summary>
    void Initialize(IReadOnlyList<CatalogueProduct> catalogue, IStoreListener listener);

    /// <summary>Asks the player to pay. The listener gets the product or hears that it failed.</summary>
    void Purchase(string productID);

    /// <summary>Ends a delivery for good.</summary>
    void Confirm(string transactionID);
}

/// <summary>Whoever buys in a store. It is called on the game's thread, and what it throws leaves a delivery open.</summary>
public interface IStoreListener
{
    void OnInitialized();

    void OnInitializeFailed(StoreFailure reason, string? message = null);

    void ProcessPurchase(StoreProduct product);

    /// <param name="product">What wasn't bought, if the store knows.</param>
    /// <param name="reason">Why.</param>
    void OnPurchaseFailed(StoreProduct? product, StoreFailure reason);
}

/// <summary>Why a store didn't do what it was asked.</summary>
public enum StoreFailure
{
    Unknown,
    UserCancelled,
    ProductUnavailable,
    Declined,
    Unreachable,

    /// <summary>There is no more of it today. The store has told the player so itself.</summary>
    SoldOut,
}
