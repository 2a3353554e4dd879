namespace Core.Events;

/// <summary>
/// Something that happened. The type is the event class's short name, a point and the constant's name. What a subclass
/// adds as properties or fields, handlers can ask for by name.
/// </summary>
public abstract class Event(string type)
{
    public string Type { get; } = type;

    public bool IsPropagationStopped { get; private set; }

    /// <summary>Leaves out the remaining handlers of the present priority; of each later one only the first is called.</summary>
    public void StopPropagation() => IsPropagationStopped = true;
}

/// <summary>An event that says nothing but its type.</summary>
public sealed class SignalEvent(string type) : Event(type);
