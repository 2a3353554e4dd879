using Core.Purchasing.Inventory;

namespace Core.Purchasing.Events;

/// <summary>Goods that were paid for earlier are to be given now.</summary>
public sealed class RestorePurchaseEvent(string type, PurchaseTransaction transaction) : Event(type)
{
    public const string RESTORE = "RestorePurchaseEvent.RESTORE";

    public PurchaseTransaction Transaction { get; } = transaction;
}
