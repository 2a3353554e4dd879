using System.Numerics;

namespace Game.Location.Extensions;

public static class Vector3Extensions
{
    public static readonly Vector3 CELL_SIZE = new(0.05f);

    /// <summary>The nearest point of a fine raster.</summary>
    public static Vector3 Snap(this Vector3 point) => point.Snap(CELL_SIZE);

    public static Vector3 Snap(this Vector3 point, Vector3 cellSize) => Vector3.Round(point / cellSize) * cellSize;

    /// <summary>The nearest point between two corners.</summary>
    public static Vector3 Clamp(this Vector3 point, Vector3 min, Vector3 max) => Vector3.Clamp(point, min, max);

    /// <summary>Whether it stands for a place that nobody has set.</summary>
    public static bool IsNegativeInfinity(this Vector3 point) => point == new Vector3(float.NegativeInfinity);
}
