namespace Core.Events;

/// <summary>
/// Has the method called for every event of a type, from the injection of its object on. The method takes nothing, the
/// event, or members of the event by the names of its parameters.
/// </summary>
/// <param name="type">The event's type.</param>
/// <param name="parameters">Member names, parted by commas, if the parameters have other names.</param>
[AttributeUsage(AttributeTargets.Method, AllowMultiple = true)]
public sealed class EventHandlerAttribute(string type, string? parameters = null) : Attribute
{
    public string Type { get; } = type;

    public IReadOnlyList<string>? Parameters { get; } =
        parameters?.Split(',', StringSplitOptions.TrimEntries | StringSplitOptions.RemoveEmptyEntries);

    /// <summary>Lower ones are called first.</summary>
    public int Priority { get; set; }
}
