namespace Game.Location;

/// <summary>Width and height of an area in cells.</summary>
public record struct AxialSize(uint X, uint Y)
{
    /// <summary>Whether the cell lies in an area of this size that begins at (0, 0).</summary>
    public readonly bool Inside(int x, int y) => x >= 0 && y >= 0 && x < X && y < Y;

    public override readonly string ToString() => $"({X}, {Y})";
}
