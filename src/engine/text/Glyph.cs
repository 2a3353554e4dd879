using System.Numerics;

namespace Engine.Text;

/// <summary>
/// One visible sign of a label as a box in the label's coordinates, for effects that move, turn or bend signs.
/// </summary>
public struct Glyph
{
    /// <summary>Lower left corner of the ink.</summary>
    public Vector2 LowerLeft;

    /// <summary>Upper left corner of the ink.</summary>
    public Vector2 UpperLeft;

    /// <summary>Upper right corner of the ink.</summary>
    public Vector2 UpperRight;

    /// <summary>Lower right corner of the ink.</summary>
    public Vector2 LowerRight;

    /// <summary>Height on which the sign stands.</summary>
    public float Baseline;
}
