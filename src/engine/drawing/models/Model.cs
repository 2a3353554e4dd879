namespace Engine.Drawing;

/// <summary>
/// Something with depth, in the shapes and colours that a 3D program gave it. Y points up, and it looks along Z.
/// </summary>
public sealed class Model
{
    /// <summary>What it can do, by name.</summary>
    public required IReadOnlyList<ModelAnimation> Animations { get; init; }

    /// <summary>How far it ever comes from the line through its foot.</summary>
    public required float Reach { get; init; }

    /// <summary>How far it ever comes down and up.</summary>
    public required (float Lowest, float Highest) Heights { get; init; }

    /// <summary>Its shapes. Those of one sheet, such as a wing and the spots on it, keep their order.</summary>
    internal IReadOnlyList<ModelPart> Parts { get; init; } = [];

    internal int PointCount { get; init; }
}

/// <summary>One shape of one colour. Triangles and edges name points of the whole model.</summary>
internal sealed class ModelPart
{
    public required Color Color { get; init; }

    /// <summary>Colour of the line around it.</summary>
    public required Color Rim { get; init; }

    /// <summary>Is seen from both sides.</summary>
    public required bool IsFlat { get; init; }

    /// <summary>Parts with the same number are drawn together.</summary>
    public required int Sheet { get; init; }

    public required Range Points { get; init; }

    public required ModelTriangle[] Triangles { get; init; }

    /// <summary>Where two triangles meet, or one ends.</summary>
    public required ModelEdge[] Edges { get; init; }
}

internal readonly record struct ModelTriangle(int A, int B, int C);

/// <summary>From one point to another, with the triangles of its part on both sides; -1 where there is none.</summary>
internal readonly record struct ModelEdge(int From, int To, int Left, int Right);
