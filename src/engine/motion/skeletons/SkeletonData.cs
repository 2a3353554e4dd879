using Engine.Assets;
using Engine.Scenes;

namespace Engine.Motion;

/// <summary>How the parts of a figure move. Lengths are in picture units, x to the right and y upward.</summary>
public sealed class SkeletonData : ConfigAsset
{
    /// <summary>Picture units in one unit of the scene.</summary>
    public float PictureUnits { get; init; } = 100;

    /// <summary>The sides from which <see cref="Figure"/> draws it, each a picture of its own.</summary>
    public List<string> Views { get; init; } = [];

    /// <summary>The parts of each view, from back to front.</summary>
    public List<string> Order { get; init; } = [];

    /// <summary>
    /// Parts with a picture of their own, the same for all views and figures. They are seen only while an animation moves
    /// them, and rest at the figure's own place.
    /// </summary>
    public Dictionary<string, string> Tools { get; init; } = [];

    /// <summary>Seconds in which each animation takes over from the one before.</summary>
    public float Blend { get; init; }

    /// <summary>What the figure covers at most, seen from its own place.</summary>
    public Bounds Area { get; init; }

    /// <summary>The animations by name.</summary>
    public Dictionary<string, SkeletonAnimation> Animations { get; init; } = [];
}

/// <summary>One thing that a figure can do.</summary>
public sealed class SkeletonAnimation
{
    /// <summary>Seconds of one round.</summary>
    public float Length { get; init; } = 1;

    /// <summary>What moves, by the part's path below the figure, such as "head" or "front/head".</summary>
    public Dictionary<string, PartMotion> Parts { get; init; } = [];

    /// <summary>
    /// Pictures of a flip-book: paths of parts that are shown one after another, each for the same time. Every part that
    /// is a picture in some animation is hidden in all others.
    /// </summary>
    public List<string> Frames { get; init; } = [];
}

/// <summary>
/// How one part leaves its place of rest. Each curve runs over one round, from 0 to 1; what has none stays.
/// </summary>
public sealed class PartMotion
{
    /// <summary>Degrees to the left, around the part's own origin.</summary>
    public Curve? Rotation { get; init; }

    /// <summary>Picture units to the right.</summary>
    public Curve? X { get; init; }

    /// <summary>Picture units upward.</summary>
    public Curve? Y { get; init; }

    /// <summary>Factor of the width.</summary>
    public Curve? ScaleX { get; init; }

    /// <summary>Factor of the height.</summary>
    public Curve? ScaleY { get; init; }
}
