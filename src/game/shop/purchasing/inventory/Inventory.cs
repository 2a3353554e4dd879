using Core.JsonCore.Converters;
using Core.Purchasing.Runtime;
using Newtonsoft.Json;

namespace Core.Purchasing.Inventory;

/// <summary>What must not be lost between paying and getting the goods. The oldest comes first in each list.</summary>
[JsonObject(MemberSerialization.OptIn)]
public sealed class Inventory
{
    public const int PURCHASE_LIMIT = 100;

    [JsonProperty("Products"), JsonConverter(typeof(JsonConverterPolymorphicList<Product>))]
    private readonly List<Product> _products = [];

    [JsonProperty("Purchases")]
    private readonly List<Purchase> _purchases = [];

    // What no handler has taken in this run.
    private readonly List<Purchase> _unhandled = [];

    [JsonProperty("Transactions")]
    private readonly List<PurchaseTransaction> _transactions = [];

    /// <summary>What was bought and is still to be given.</summary>
    public IReadOnlyList<PurchaseTransaction> Transactions => [.. _transactions];

    public IReadOnlyList<Purchase> GetUnhandled() => [.. _unhandled];

    /// <summary>A product that was sold once, though the catalogue may have forgotten it.</summary>
    public Product? GetProduct(string storeID) => _products.Find(product => product.StoreSpecificID == storeID);

    public void AddProduct(Product product) => _products.Add(product);

    /// <summary>The last purchase of a product that was begun and not ended.</summary>
    /// <param name="storeID">The store's name for the product.</param>
    /// <param name="unless">Which purchases to pass over.</param>
    public Purchase? GetPurchase(string storeID, Predicate<Purchase>? unless = null) =>
        _purchases.FindLast(purchase => purchase.Product.StoreSpecificID == storeID && unless?.Invoke(purchase) != true);

    public void AddPurchase(Purchase purchase)
    {
        _purchases.Add(purchase);
        _purchases.RemoveRange(0, Math.Max(0, _purchases.Count - PURCHASE_LIMIT));
    }

    public bool HasPurchase(Predicate<Purchase> which) => _purchases.Exists(which);

    public bool RemovePurchases(Predicate<Purchase> which) => _purchases.RemoveAll(which) > 0;

    public void AddUnhandled(Purchase purchase) => _unhandled.Add(purchase);

    public bool HasTransaction(PurchaseTransaction transaction) => _transactions.Exists(stored => stored.Payload == transaction.Payload);

    /// <summary>Takes goods in. If they come from a delivery that has come before, they are the same ones.</summary>
    public void AddTransaction(PurchaseTransaction transaction)
    {
        _transactions.RemoveAll(stored => stored.TransactionID == transaction.TransactionID);
        _transactions.Add(transaction);
    }

    /// <summary>The goods are given, whoever did it.</summary>
    public void RemoveTransaction(string payload)
    {
        _transactions.RemoveAll(stored => stored.Payload == payload);
        _unhandled.RemoveAll(purchase => purchase.Payload == payload);
    }
}
