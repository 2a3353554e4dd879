/*
 * Rounds points, axis by axis, to the nearest multiple of a cell size, 0.05 unless the caller
 * gives another.
 */
using System.Numerics;

namespace Game.Location.Extensions;

public static class VectorExtensions
{
    private const float CellSize = 0.05f;

    /// <summary>The nearest point of a fine raster.</summary>
    public static Vector2 Snap(this Vector2 point) => point.Snap(new Vector2(CellSize));

    /// <summary>
    /// With cells of 0.05, 0.12 becomes 2.4, rounds to 2 and returns as 0.1.
    /// </summary>
    public static Vector2 Snap(this Vector2 point, Vector2 cellSize) => Vector2.Round(point / cellSize) * cellSize;

    public static Vector3 Snap(this Vector3 point) => point.Snap(new Vector3(CellSize));

    public static Vector3 Snap(this Vector3 point, Vector3 cellSize) => Vector3.Round(point / cellSize) * cellSize;
}
