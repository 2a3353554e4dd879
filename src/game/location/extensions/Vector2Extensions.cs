using System.Numerics;

namespace Game.Location.Extensions;

public static class Vector2Extensions
{
    public static readonly Vector2 CELL_SIZE = new(0.05f);

    /// <summary>The nearest point of a fine raster.</summary>
    public static Vector2 Snap(this Vector2 point) => point.Snap(CELL_SIZE);

    public static Vector2 Snap(this Vector2 point, Vector2 cellSize) => Vector2.Round(point / cellSize) * cellSize;

    /// <summary>Any number from x to y.</summary>
    public static float GetRandom(this Vector2 range) => Rng.Range(range.X, range.Y);
}
