using System.Numerics;
using Engine.Scenes;

namespace Engine.Drawing;

/// <summary>
/// The large pictures from which tile maps are drawn, one for each square of the grid's coordinates. Those around the
/// visible ones are made ready, so that the map can move on without a stop.
/// </summary>
internal sealed class TileSquares
{
    // In picture units. Smaller squares are made faster, larger ones are fewer.
    private const int Side = 512;

    // A square in which something goes on is drawn tile by tile until it has been quiet for so many frames.
    private const int FramesToRest = 10;

    // How many squares beyond the visible ones a frame works out.
    private const int SquaresPerFrame = 4;

    private const float Scale = SpriteRenderer.UnitsInWorld;

    private readonly List<TileMap> _maps = [];
    private readonly Dictionary<(int X, int Y), Square> _squares = [];
    private int _workedOut;

    /// <summary>The rectangle around all tiles, in the world; none when there are none.</summary>
    public Bounds? WorldBounds => _maps.Select(map => map.WorldBounds).Where(area => !area.IsEmpty)
        .Aggregate(default(Bounds?), (around, area) => around?.Union(area) ?? area);

    public void Add(TileMap map)
    {
        _maps.Add(map);
        Clear();
    }

    public void Remove(TileMap map)
    {
        _maps.Remove(map);
        Clear();
    }

    public void Draw(Painter painter, Transform place)
    {
        _workedOut = 0;
        painter.Enter(place);
        var seen = painter.Visible;
        var (left, bottom) = SquareAt(seen.Min * Scale);
        var (right, top) = SquareAt(seen.Max * Scale);
        for (var y = top + 1; y >= bottom - 1; y--)
        {
            for (var x = left - 1; x <= right + 1; x++)
            {
                var square = Get(x, y);
                if (x < left || x > right || y < bottom || y > top)
                {
                    Prepare(square, painter);
                }
                else
                {
                    Draw(square, painter, place);
                }
            }
        }
    }

    /// <summary>Something has changed in an area, measured in picture units.</summary>
    public void Change(Bounds area)
    {
        if (_squares.Count == 0)
        {
            return;
        }

        var (left, bottom) = SquareAt(area.Min);
        var (right, top) = SquareAt(area.Max);
        for (var x = left; x <= right; x++)
        {
            for (var y = bottom; y <= top; y++)
            {
                if (_squares.TryGetValue((x, y), out var square))
                {
                    square.Change();
                }
            }
        }
    }

    public void Clear() => _squares.Clear();

    private static (int X, int Y) SquareAt(Vector2 place) =>
        ((int)MathF.Floor(place.X / Side), (int)MathF.Floor(place.Y / Side));

    private static Bounds InWorld(Bounds area) => new(area.Min / Scale, area.Max / Scale);

    private Square Get(int x, int y)
    {
        if (!_squares.TryGetValue((x, y), out var square))
        {
            _squares[(x, y)] = square = new Square(Bounds.FromCorner(new Vector2(x, y) * Side, new Vector2(Side)));
        }

        return square;
    }

    private void Prepare(Square square, Painter painter)
    {
        var canWait = square.IsStale && _workedOut++ >= SquaresPerFrame;
        if (!canWait && square.FramesToWait == 0 && PictureOf(square) is { } picture)
        {
            painter.Prepare(picture, InWorld(picture.Rect));
        }
    }

    private void Draw(Square square, Painter painter, Transform place)
    {
        if (square.FramesToWait > 0)
        {
            square.FramesToWait--;
        }
        else if (PictureOf(square) is not { } picture || painter.TryDraw(picture, InWorld(picture.Rect), Color.White))
        {
            return;
        }

        painter.PushClip(InWorld(square.Area));
        foreach (var map in _maps)
        {
            map.Pieces.Draw(painter, square.Area);
        }

        painter.Enter(place);
        painter.PopClip();
    }

    private Picture? PictureOf(Square square)
    {
        if (square.IsStale)
        {
            square.Picture = Make(square.Area);
            square.IsStale = false;
        }

        return square.Picture;
    }

    private Picture? Make(Bounds square)
    {
        var pieces = new List<PicturePiece>();
        _maps.Sort(static (a, b) => a.Transform.TreeIndex.CompareTo(b.Transform.TreeIndex));
        _maps.ForEach(map => map.Pieces.Collect(square, pieces));
        return pieces.Count == 0 ? null : PicturePiece.Join($"{_maps[0].SceneObject.Name} {square.Min}", pieces, square);
    }

    private sealed class Square(Bounds area)
    {
        public Bounds Area => area;

        /// <summary>What it looks like; none where nothing lies.</summary>
        public Picture? Picture { get; set; }

        public bool IsStale { get; set; } = true;

        public int FramesToWait { get; set; }

        public void Change() => (IsStale, FramesToWait) = (true, FramesToRest);
    }
}
