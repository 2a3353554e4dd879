/*
 * Keeps what is needed to give a purchase's goods later, apart from the purchase itself. The
 * public constructor copies it from a Purchase; when the inventory's file is read, the private one
 * runs and the serializer fills the marked members. InventoryReader drops an entry with an empty
 * Payload or no Packs, so a change to the format must keep both readable.
 */
using Core.Items;
using Core.JsonCore.Converters;
using Core.Purchasing.Runtime;
using Newtonsoft.Json;

namespace Core.Purchasing.Inventory;

/// <summary>Goods that were paid for, delivered while nobody waited for them, and are still to be given.</summary>
[JsonObject(MemberSerialization.OptIn)]
public sealed class PurchaseTransaction
{
    /// <summary>
    /// Null when the file has no such entry; TransactionID then answers with the Payload. Order 1
    /// puts it after the members without an order, which count as -1.
    /// </summary>
    [JsonProperty("TransactionID", Order = 1)]
    private readonly string? _transactionID;

    [JsonConstructor]
    private PurchaseTransaction()
    {
    }

    public PurchaseTransaction(Purchase purchase, string transactionID)
    {
        Payload = purchase.Payload;
        // A new list, so packs added to or removed from the product's own list later don't change
        // what is owed.
        Packs = [.. purchase.Product.Packs];
        Source = ProductID = purchase.Product.ID;
        BankTab = purchase.Statistic.Tab;
        BankSource = purchase.Statistic.Source;
        BankSegment = purchase.Statistic.Segment;
        BankItemType = purchase.Statistic.Type;
        BankItemId = purchase.Statistic.Item;
        BankExpanded = purchase.Statistic.BankExpanded;
        _transactionID = transactionID;
    }

    /// <summary>The purchase's own.</summary>
    [JsonProperty]
    public string Payload { get; private set; } = "";

    /// <summary>
    /// The serializer can't create an interface by itself, so reading the packs depends on this
    /// converter.
    /// </summary>
    [JsonProperty, JsonConverter(typeof(JsonConverterPolymorphicList<IPack>))]
    public IList<IPack> Packs { get; private set; } = [];

    [JsonProperty]
    public string Source { get; private set; } = "";

    [JsonProperty]
    public string ProductID { get; private set; } = "";

    [JsonProperty]
    public string? BankTab { get; private set; }

    [JsonProperty]
    public string? BankSource { get; private set; }

    [JsonProperty]
    public string? BankSegment { get; private set; }

    [JsonProperty]
    public string? BankItemType { get; private set; }

    [JsonProperty]
    public string? BankItemId { get; private set; }

    [JsonProperty]
    public bool BankExpanded { get; private set; }

    /// <summary>The store's name for the payment, by which a delivery that comes again is known.</summary>
    public string TransactionID => _transactionID ?? Payload;
}
