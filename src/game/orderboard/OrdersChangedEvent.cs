namespace Game.OrderBoard.Controller;

/// <summary>Other orders hang on the board now. Wherever their cards are seen, they follow.</summary>
public sealed class OrdersChangedEvent() : Event(CHANGED)
{
    public const string CHANGED = "OrdersChangedEvent.CHANGED";
}
