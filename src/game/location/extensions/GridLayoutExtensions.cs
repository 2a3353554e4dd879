using System.Numerics;
using Engine.Drawing;

namespace Game.Location.Extensions;

/// <summary>From places in the world to cells of a location's map, and back.</summary>
public static class GridLayoutExtensions
{
    public static AxialPosition GetAxialPosition(this TileGrid grid, Vector3 position) =>
        grid.WorldToCell(new Vector2(position.X, position.Y));

    /// <summary>The lowest corner of a cell.</summary>
    public static Vector3 GetWorldPosition(this TileGrid grid, AxialPosition cell) => new(grid.CellToWorld(cell), 0);

    public static Vector3 GetWorldCenterPosition(this TileGrid grid, AxialPosition cell) => new(grid.CenterToWorld(cell), 0);

    /// <summary>The lowest corner of the cell that contains a place.</summary>
    public static Vector3 GetAlignedToGridPosition(this TileGrid grid, Vector3 position) =>
        grid.GetWorldPosition(grid.GetAxialPosition(position));
}
