using Game.OrderBoard.Records;

namespace Game.OrderBoard.Controller;

/// <summary>What an order lacked has just been paid for.</summary>
public sealed class OrderExecutedEvent(OrderRecord orderRecord) : Event(EXECUTED)
{
    public const string EXECUTED = "OrderExecutedEvent.EXECUTED";

    public OrderRecord OrderRecord { get; } = orderRecord;
}
