namespace Core.Purchasing.Runtime;

/// <summary>The store is ready, or a purchase has ended.</summary>
public sealed class PurchaseEvent(string type, Purchase? purchase = null) : Event(type)
{
    /// <summary>The store has answered and knows its prices, though perhaps not every product.</summary>
    public const string INITIALIZED = "PurchaseEvent.INITIALIZED";
    public const string SUCCESS = "PurchaseEvent.SUCCESS";
    public const string FAILURE = "PurchaseEvent.FAILURE";

    public Purchase? Purchase { get; } = purchase;
}
