using System.Numerics;

namespace Engine.Drawing;

/// <summary>
/// A picture of the content folder. It is drawn from shapes, so it has no pixels of its own; bitmaps are made for the
/// size at which it is shown.
/// </summary>
public sealed class Picture
{
    /// <summary>The picture's address.</summary>
    public string Name { get; init; } = "";

    /// <summary>Width and height in picture units.</summary>
    public Vector2 Size { get; init; }

    /// <summary>The point, from (0, 0) lower left to (1, 1) upper right, that a sprite puts at its position.</summary>
    public Vector2 Pivot { get; init; } = new(0.5f);

    /// <summary>Width of the rim that keeps its size when the picture is stretched.</summary>
    public Insets Border { get; init; }
}

/// <summary>Four distances from the edges of a rectangle.</summary>
public readonly record struct Insets(float Left, float Top, float Right, float Bottom);
