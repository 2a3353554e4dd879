/*
 * Copies the store's account of a payment into members that can be saved with the purchase.
 * PurchaseManager sets it before it hands over the goods, because a failed handover reads the
 * TransactionID from here.
 */
using Core.Purchasing.Store;
using Newtonsoft.Json;
using Purchasing.Utils;

namespace Core.Purchasing.Runtime;

/// <summary>What the store says of a payment.</summary>
[JsonObject(MemberSerialization.OptIn)]
public sealed class PurchaseMetadata
{
    /// <summary>
    /// Used when a saved purchase is read; the serializer then fills the private setters through
    /// their JsonProperty marks.
    /// </summary>
    [JsonConstructor]
    private PurchaseMetadata()
    {
    }

    public PurchaseMetadata(StoreProduct product)
    {
        StoreProduct = product;
        Receipt = product.Receipt;
        StoreID = product.ID;
        TransactionID = product.TransactionID;
        Currency = product.GetIsoCurrencyCode();
        Price = product.GetLocalizedPrice();
        PriceString = product.PriceText;
        Type = product.Type;
    }

    [JsonProperty]
    public string Receipt { get; private set; } = "";

    [JsonProperty]
    public string StoreID { get; private set; } = "";

    [JsonProperty]
    public string TransactionID { get; private set; } = "";

    [JsonProperty]
    public string Currency { get; private set; } = "";

    [JsonProperty]
    public double Price { get; private set; }

    [JsonProperty]
    public string PriceString { get; private set; } = "";

    [JsonProperty]
    public ProductType Type { get; private set; }

    /// <summary>
    /// Has no JsonProperty, so it isn't saved: null after reading from a file, when only the copied
    /// values remain.
    /// </summary>
    public StoreProduct? StoreProduct { get; }
}
