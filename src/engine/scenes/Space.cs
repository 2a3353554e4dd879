using System.Numerics;

namespace Engine.Scenes;

/// <summary>
/// Units of its own within the world. The canvas has one: it lies in front of the map's camera, wherever that looks,
/// so its place in the world is worked out when somebody asks.
/// </summary>
public abstract class Space
{
    /// <summary>From this space's units to the world's.</summary>
    public abstract Matrix3x2 ToWorld { get; }

    /// <summary>Length of one unit in the world.</summary>
    public abstract float Scale { get; }
}
