using System.Numerics;
using System.Runtime.InteropServices;
using Engine.Scenes;

namespace Engine.Drawing;

/// <summary>Finds which pictures the tiles of an area are made of.</summary>
internal sealed class TilePieces(TileMap map)
{
    // Ground reaches a little over its neighbours, or what lies below would shine through where two soft edges meet.
    private const float GroundScale = 1.01f;

    private readonly List<PicturePiece> _drawn = [];
    private List<PicturePiece> _found = [];
    private Bounds _area;

    /// <summary>Draws the pictures of an area one by one.</summary>
    public void Draw(Painter painter, Bounds area)
    {
        _drawn.Clear();
        Collect(area, _drawn);
        var toSpace = Matrix3x2.CreateScale(1 / SpriteRenderer.UnitsInWorld) * map.Transform.ToSpace;
        foreach (ref readonly var piece in CollectionsMarshal.AsSpan(_drawn))
        {
            painter.Enter(map.Transform.Space, piece.Place * toSpace);
            painter.Draw(piece.Picture, piece.Picture.Rect, piece.Color);
        }
    }

    /// <summary>Adds the pictures of an area to a list, from back to front.</summary>
    public void Collect(Bounds area, List<PicturePiece> found)
    {
        (_area, _found) = (area, found);
        var half = map.Grid.CellSize * SpriteRenderer.UnitsInWorld / 2;
        var (min, max) = ((area.Min - map.Reach.Max) / half, (area.Max - map.Reach.Min) / half);
        var (left, right) = ((int)MathF.Ceiling(min.X), (int)MathF.Floor(max.X));
        var (bottom, top) = ((int)MathF.Ceiling(min.Y), (int)MathF.Floor(max.Y));

        // Along a row of the screen the sum of x and y stays the same, and their difference grows by two.
        for (var sum = top; sum >= bottom; sum--)
        {
            for (var difference = left + ((left + sum) & 1); difference <= right; difference += 2)
            {
                var cell = new Cell((sum + difference) / 2, (sum - difference) / 2);
                var corner = new Vector2(difference, sum) * half;
                if (map.HasGround)
                {
                    AddGround(cell, corner);
                }

                if (map[cell] is { Pictures.Count: > 0 } tile and not GroundTile)
                {
                    Add(tile, cell, corner + new Vector2(0, half.Y), cell);
                }
            }
        }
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

        AddPart(north, cell);
        AddPart(east == north ? null : east, eastCell);
        AddPart(south == north || south == east ? null : south, southCell);
        AddPart(west == north || west == east || west == south ? null : west, westCell);

        void AddPart(GroundTile? tile, Cell owner)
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
                Add(tile.GetEdge(tile == north, tile == east, tile == south, tile == west), corner, new Vector2(GroundScale), owner);
            }
        }
    }

    private void Add(Tile tile, Cell cell, Vector2 place, Cell owner)
    {
        var (picture, isMirrored) = tile.Pick(cell);
        Add(picture, place, new Vector2(isMirrored ? -1 : 1, 1) * (tile is GroundTile ? GroundScale : 1), owner);
    }

    private void Add(Picture picture, Vector2 place, Vector2 scale, Cell owner)
    {
        var piece = new PicturePiece(picture, new Matrix3x2(scale.X, 0, 0, scale.Y, place.X, place.Y), map.GetColor(owner));
        if (piece.Color.A > 0 && piece.Area.Overlaps(_area))
        {
            _found.Add(piece);
        }
    }
}
