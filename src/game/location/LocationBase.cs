namespace Game.Location;

public interface ILocationBase
{
    /// <summary>The whole map, in world units.</summary>
    Bounds Bounds { get; }
}

/// <summary>The component at the root of a location's map.</summary>
public class LocationBase : Component, ILocationBase
{
    public Bounds Bounds { get; init; }
}
