namespace Core.Common;

/// <summary>Names components of its object that others can have injected once the object is spawned.</summary>
public sealed class ContainerBinding : Component
{
    public List<Component?> Components { get; init; } = [];

    public As Contracts { get; init; } = As.Self;

    public string? Identifier { get; init; }
}
