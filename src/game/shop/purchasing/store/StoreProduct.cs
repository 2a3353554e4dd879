namespace Core.Purchasing.Store;

/// <summary>What a store says of something that it sells and, when it is delivered, of the payment.</summary>
public sealed record StoreProduct(string ID, ProductType Type)
{
    /// <summary>What the player pays in their own money; 0 where the store only gives a text.</summary>
    public decimal Price { get; init; }

    /// <summary>The price as the player reads it.</summary>
    public string PriceText { get; init; } = "";

    /// <summary>The three letters of the currency.</summary>
    public string Currency { get; init; } = "";

    /// <summary>Proves the payment.</summary>
    public string Receipt { get; init; } = "";

    /// <summary>Tells this payment from all others.</summary>
    public string TransactionID { get; init; } = "";
}

public enum ProductType
{
    Consumable = 0,
    NonConsumable = 1,
    Subscription = 2,
}
