namespace Core.Events;

/// <summary>An object with a say in whether its handlers are called.</summary>
public interface IEventListener
{
    /// <summary>While false, events pass the object by.</summary>
    bool IsListenerActive { get; }

    /// <summary>Once true, the object is forgotten.</summary>
    bool IsListenerKilled { get; }
}
