namespace Engine.Injection;

/// <summary>
/// Marks what the container fills or calls: properties, then methods, each with those of base classes first. On a
/// constructor it says which one to use; on a parameter it adds an id or allows the service to be missing.
/// </summary>
[AttributeUsage(AttributeTargets.Property | AttributeTargets.Method | AttributeTargets.Constructor | AttributeTargets.Parameter)]
public sealed class InjectAttribute : Attribute
{
    /// <summary>Whether the service may be missing; a property then keeps its value, a parameter gets null.</summary>
    public bool Optional { get; set; }

    /// <summary>The id under which the service was bound, if it has one.</summary>
    public string? Id { get; set; }
}
