/*
 * Cuts the map's grid plane into squares and keeps one picture for each square that has come into
 * sight. Draw finds the visible squares and has Make collect the pieces of those not yet kept. A
 * kept picture holds on to the pieces collected then, so a changed tile shows only after Forget or
 * Clear has dropped its squares.
 */
using System.Numerics;
using Engine.Scenes;
using SkiaSharp;

namespace Engine.Drawing;

/// <summary>The large pictures that a tile map is drawn from. Each covers a square of the grid's coordinates.</summary>
internal sealed class TileChunks(TileMap map)
{
    // In picture units. Smaller squares are made faster, larger ones are fewer.
    private const int Side = 512;

    // How far a picture may reach beyond its cell, in picture units.
    private const int Reach = 320;

    private const float Scale = SpriteRenderer.UnitsInWorld;

    /// <summary>
    /// A null value marks a square found to be empty, so it isn't collected again in each frame; a
    /// missing key means not yet made.
    /// </summary>
    private readonly Dictionary<(int X, int Y), Picture?> _chunks = [];

    /// <summary>
    /// The painter must already be in the map's own space, since none is entered here.
    /// </summary>
    public void Draw(Painter painter)
    {
        var seen = painter.Visible;
        var (left, bottom) = ChunkAt(seen.Min * Scale);
        var (right, top) = ChunkAt(seen.Max * Scale);
        for (var y = top; y >= bottom; y--)
        {
            for (var x = left; x <= right; x++)
            {
                if (!_chunks.TryGetValue((x, y), out var chunk))
                {
                    _chunks[(x, y)] = chunk = Make(x, y);
                }

                if (chunk is not null)
                {
                    var corner = new Vector2(x, y) * (Side / Scale);
                    painter.Draw(chunk, Bounds.FromCorner(corner, new Vector2(Side / Scale)), Color.White);
                }
            }
        }
    }

    /// <summary>The tile on a cell has changed.</summary>
    public void Forget(Cell cell)
    {
        // Also avoids asking for the grid, which throws when the map lies in none.
        if (_chunks.Count == 0)
        {
            return;
        }

        var place = map.Grid.CellToLocal(cell) * Scale;
        // A picture may stick out into neighbouring squares, so these go too: a cell at (100, 100)
        // spans -220 to 420 on both axes and drops squares -1 and 0 of each, four in all.
        var (left, bottom) = ChunkAt(place - new Vector2(Reach));
        var (right, top) = ChunkAt(place + new Vector2(Reach));
        for (var x = left; x <= right; x++)
        {
            for (var y = bottom; y <= top; y++)
            {
                _chunks.Remove((x, y));
            }
        }
    }

    public void Clear() => _chunks.Clear();

    /// <summary>
    /// Floor, because a bare cast would put -1 into square 0 instead of -1.
    /// </summary>
    private static (int X, int Y) ChunkAt(Vector2 place) =>
        ((int)MathF.Floor(place.X / Side), (int)MathF.Floor(place.Y / Side));

    private Picture? Make(int x, int y)
    {
        var corner = new Vector2(x, y) * Side;
        var pieces = new TilePieces(map).Collect(
            new Bounds(corner - new Vector2(Reach), corner + new Vector2(Side + Reach)));
        return pieces.Count == 0
            ? null
            : new Picture
            {
                Name = $"{map.SceneObject.Name} {x}, {y}",
                Size = new Vector2(Side),
                IsPiece = true,
                Draw = canvas => Draw(canvas, pieces, corner + new Vector2(0, Side)),
            };
    }

    private static void Draw(SKCanvas canvas, List<TilePiece> pieces, Vector2 upperLeft)
    {
        foreach (var piece in pieces)
        {
            // Canvas y runs downward from the upper edge: in square (0, 0), a piece at (100, 500)
            // lands at (100, 12).
            var place = piece.Place - upperLeft;
            var picture = piece.Picture;
            canvas.Save();
            canvas.Translate(place.X, -place.Y);
            canvas.Scale(piece.Scale.X, piece.Scale.Y);
            // Comes after the scaling, so that a mirrored picture flips about its place and not
            // about its own corner.
            canvas.Translate(picture.Rect.Min.X, -picture.Rect.Max.Y);
            DrawTinted(canvas, picture, piece.Color);
            canvas.Restore();
        }
    }

    private static void DrawTinted(SKCanvas canvas, Picture picture, Color color)
    {
        if (color == Color.White)
        {
            picture.Draw(canvas);
            return;
        }

        // The layer gathers the whole picture first, then multiplies it by the colour once.
        using var filter = SKColorFilter.CreateBlendMode((SKColor)color.ToSkia(), SKBlendMode.Modulate);
        using var paint = new SKPaint { ColorFilter = filter };
        canvas.SaveLayer(paint);
        picture.Draw(canvas);
        canvas.Restore();
    }
}
