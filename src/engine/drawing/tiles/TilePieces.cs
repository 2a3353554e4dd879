using System.Numerics;
using Engine.Scenes;

namespace Engine.Drawing;

/// <summary>A picture somewhere on a tile map, in picture units, y upward; its scale can mirror it.</summary>
internal readonly record struct TilePiece(Picture Picture, Vector2 Place, Vector2 Scale, Color Color);

/// <summary>Finds which pictures the tiles of an area are made of.</summary>
internal sealed class TilePieces(TileMap map)
{
    private const float Scale = SpriteRenderer.UnitsInWorld;

    // Ground reaches a little over its neighbours, or what lies below would shine through where two soft edges meet.
    private const float GroundScale = 1.01f;

    private readonly List<TilePiece> _found = [];

    /// <summary>The pictures whose places lie in an area, from back to front.</summary>
    public List<TilePiece> Collect(Bounds area)
    {
        var half = map.Grid.CellSize * Scale / 2;
        var (left, right) = ((int)MathF.Ceiling(area.Min.X / half.X), (int)MathF.Floor(area.Max.X / half.X));
        var (bottom, top) = ((int)MathF.Ceiling(area.Min.Y / half.Y), (int)MathF.Floor(area.Max.Y / half.Y));

        // Along a row of the screen the sum of x and y stays the same, and their difference grows by two.
        for (var sum = top; sum >= bottom; sum--)
        {
            for (var difference = left + ((left + sum) & 1); difference <= right; difference += 2)
            {
                var cell = new Cell((sum + difference) / 2, (sum - difference) / 2);
                var corner = new Vector2(difference, sum) * half;
                AddGround(cell, corner);
                if (map[cell] is { } tile and not GroundTile)
                {
                    Add(tile, cell, corner + new Vector2(0, half.Y), cell);
                }
            }
        }

        return _found;
    }

    // The corner is the lowest one of the cell, so the other three cells lie below it.
    private void AddGround(Cell cell, Vector2 corner)
    {
        var north = map[cell] as GroundTile;
        var (eastCell, southCell, westCell) =
            (new Cell(cell.X, cell.Y - 1), new Cell(cell.X - 1, cell.Y - 1), new Cell(cell.X - 1, cell.Y));
        var east = map[eastCell] as GroundTile;
        var south = map[southCell] as GroundTile;
        var west = map[westCell] as GroundTile;

        AddGround(north, cell);
        AddGround(east == north ? null : east, eastCell);
        AddGround(south == north || south == east ? null : south, southCell);
        AddGround(west == north || west == east || west == south ? null : west, westCell);

        void AddGround(GroundTile? tile, Cell owner)
        {
            if (tile is null)
            {
                return;
            }

            if (tile == north && tile == east && tile == south && tile == west)
            {
                Add(tile, cell, corner, owner);
            }
            else
            {
                var edge = tile.GetEdge(tile == north, tile == east, tile == south, tile == west);
                _found.Add(new TilePiece(edge, corner, new Vector2(GroundScale), map.GetColor(owner)));
            }
        }
    }

    private void Add(Tile tile, Cell cell, Vector2 place, Cell owner)
    {
        var (picture, isMirrored) = tile.Pick(cell);
        var scale = new Vector2(isMirrored ? -1 : 1, 1) * (tile is GroundTile ? GroundScale : 1);
        _found.Add(new TilePiece(picture, place, scale, map.GetColor(owner)));
    }
}
