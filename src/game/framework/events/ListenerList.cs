namespace Core.Events;

/// <summary>A subscription in its place among those of the same event type.</summary>
/// <param name="Handler">Whom to call.</param>
/// <param name="Scope">The container that made the subscription.</param>
/// <param name="Order">How many subscriptions were made before it.</param>
internal sealed record Listener(EventHandler Handler, Container? Scope, long Order) : IComparable<Listener>
{
    public int Priority => Handler.Method.Priority;

    public int CompareTo(Listener? other) =>
        (Priority, Order).CompareTo((other!.Priority, other.Order));
}

/// <summary>
/// The listeners of one event type, by priority and then by age. A list once handed out never changes: the next change
/// goes to a copy. So a dispatch copies nothing, and still calls exactly those who were there when it began.
/// </summary>
internal sealed class ListenerList
{
    private List<Listener> _listeners = [];
    private bool _isHandedOut;

    public List<Listener> HandOut()
    {
        _isHandedOut = true;
        return _listeners;
    }

    public void Add(Listener listener)
    {
        var own = Own();
        own.Insert(~own.BinarySearch(listener), listener);
    }

    public void Remove(Listener listener)
    {
        var own = Own();
        own.RemoveAt(own.BinarySearch(listener));
    }

    private List<Listener> Own()
    {
        if (_isHandedOut)
        {
            _listeners = [.. _listeners];
            _isHandedOut = false;
        }

        return _listeners;
    }
}
