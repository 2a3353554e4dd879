using System.Numerics;
using Engine.Scenes;

namespace Engine.Drawing;

/// <summary>
/// Divides the world into cells that look like diamonds. The origin of a cell is its lowest corner; cell (0, 0) has it
/// at the position of the grid's object.
/// </summary>
public sealed class TileGrid : Component
{
    // Things stand exactly on the corners of cells, and rounding must not put them into the next one.
    private const float CornerReach = 0.001f;

    /// <summary>Width and height of a cell's diamond.</summary>
    public Vector2 CellSize { get; set; } = new(2.56f, 1.28f);

    /// <summary>The cell that contains a point of the world.</summary>
    public Cell WorldToCell(Vector2 world)
    {
        var local = Transform.ToLocal(new Vector3(world, 0));
        var (x, y) = ToCells(new Vector2(local.X, local.Y));
        return new Cell((int)MathF.Floor(x + CornerReach), (int)MathF.Floor(y + CornerReach));
    }

    /// <summary>The lowest corner of a cell, in the world.</summary>
    public Vector2 CellToWorld(Cell cell) => Vector2.Transform(CellToLocal(cell), Transform.ToWorld);

    /// <summary>The middle of a cell, in the world.</summary>
    public Vector2 CenterToWorld(Cell cell) =>
        Vector2.Transform(CellToLocal(cell) + new Vector2(0, CellSize.Y / 2), Transform.ToWorld);

    internal Vector2 CellToLocal(Cell cell) =>
        new Vector2(cell.X - cell.Y, cell.X + cell.Y) * CellSize / 2;

    /// <summary>A place in the grid's own coordinates, measured in cells along both axes.</summary>
    internal (float X, float Y) ToCells(Vector2 local)
    {
        var half = local / CellSize;
        return (half.Y + half.X, half.Y - half.X);
    }
}
