/*
 * Turns a stored transaction into a RestorePurchaseEvent when the queue runs it; it gives no goods
 * itself, but leaves that to those who listen.
 */
using Core.ActionQueue;
using Core.Purchasing.Events;

namespace Core.Purchasing.Inventory;

/// <summary>Has goods given that were paid for earlier.</summary>
public sealed class RestorePaymentQueueAction(PurchaseTransaction transaction) : QueueAction
{
    [Inject]
    private EventDispatcher Dispatcher { get; set; } = null!;

    public override void Execute(Action terminate, Action complete)
    {
        base.Execute(terminate, complete);
        Dispatcher.Dispatch(new RestorePurchaseEvent(RestorePurchaseEvent.RESTORE, transaction));
        // Reached only once Dispatch has returned; an exception from it leaves the action
        // uncompleted.
        Complete();
    }
}

[ActionPriority]
public static class InventoryQueueActionPriorities
{
    public const string RestorePurchase = "RestorePurchase";
}
