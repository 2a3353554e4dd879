namespace Engine.Motion;

/// <summary>
/// Says for which events a view waits through the <see cref="AnimatorWaiter"/> in this field, so that the content check
/// can tell when no animation of the view raises them.
/// </summary>
[AttributeUsage(AttributeTargets.Field)]
public sealed class AwaitsAttribute(params string[] events) : Attribute
{
    /// <summary>The events' names.</summary>
    public IReadOnlyList<string> Events { get; } = events;
}
