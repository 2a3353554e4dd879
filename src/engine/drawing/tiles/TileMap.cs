using System.Numerics;
using Engine.Scenes;

namespace Engine.Drawing;

/// <summary>
/// Lays tiles on the cells of the <see cref="TileGrid"/> on its object or above. They melt into a few large pictures;
/// where tiles change, they are drawn one by one until all is quiet again. Within a <see cref="TileGroup"/>, several maps
/// share these pictures.
/// </summary>
public sealed class TileMap : StageComponent
{
    private readonly Dictionary<Cell, (Tile Tile, Color Color)> _tiles = [];
    private TileSquares? _squares;
    private TileGroup? _group;
    private TileGrid? _grid;

    /// <summary>Makes an empty map that still has to be added to an object.</summary>
    public TileMap() => Pieces = new TilePieces(this);

    /// <summary>Always draws each tile by itself: best for a few that lie apart or move.</summary>
    public bool IsLoose { get; init; }

    /// <summary>The grid whose cells it covers.</summary>
    public TileGrid Grid => _grid.IsAlive() ? _grid : _grid = SceneObject.GetInParents<TileGrid>()
        ?? throw new InvalidOperationException($"{SceneObject.Name} lies in no grid.");

    /// <summary>The cells that have a tile, row by row: y by y, and within it by x.</summary>
    public IEnumerable<Cell> Cells => _tiles.Keys.OrderBy(cell => cell.Y).ThenBy(cell => cell.X);

    /// <summary>The upright rectangle around all cells that have a tile, in the world.</summary>
    public override Bounds WorldBounds
    {
        get
        {
            if (_tiles.Count == 0)
            {
                return base.WorldBounds;
            }

            var size = Grid.CellSize;
            var (min, max) = (new Vector2(float.MaxValue), new Vector2(float.MinValue));
            foreach (var cell in _tiles.Keys)
            {
                var foot = Grid.CellToLocal(cell);
                min = Vector2.Min(min, foot - new Vector2(size.X / 2, 0));
                max = Vector2.Max(max, foot + new Vector2(size.X / 2, size.Y));
            }

            return new Bounds(min, max).Transform(Transform.ToWorld);
        }
    }

    internal TilePieces Pieces { get; }

    /// <summary>Whether some of its tiles have ever been <see cref="GroundTile"/>s.</summary>
    internal bool HasGround { get; private set; }

    /// <summary>All that a tile can cover, in picture units from the lowest corner of its cell.</summary>
    internal Bounds Reach { get; private set; }

    /// <summary>The tile on a cell; none where there is none.</summary>
    public Tile? this[Cell cell]
    {
        get => _tiles.TryGetValue(cell, out var found) ? found.Tile : null;
        set
        {
            if (ReferenceEquals(this[cell], value))
            {
                return;
            }

            Change(cell);
            if (value is null)
            {
                _tiles.Remove(cell);
                return;
            }

            _tiles[cell] = (value, Color.White);
            HasGround |= value is GroundTile;
            Reach = Reach.Union(ReachOf(value));
            Change(cell);
        }
    }

    /// <summary>Whether a cell has a tile.</summary>
    public bool Has(Cell cell) => _tiles.ContainsKey(cell);

    /// <summary>The tint of a cell's tile; without a tile it is clear.</summary>
    public Color GetColor(Cell cell) => _tiles.TryGetValue(cell, out var found) ? found.Color : Color.Clear;

    /// <summary>Tints the tile on a cell; a tile laid later comes untinted.</summary>
    public void SetColor(Cell cell, Color color)
    {
        if (_tiles.TryGetValue(cell, out var found) && found.Color != color)
        {
            _tiles[cell] = (found.Tile, color);
            Change(cell);
        }
    }

    /// <summary>Takes all tiles away.</summary>
    public void Clear()
    {
        _tiles.Clear();
        _squares?.Clear();
    }

    /// <inheritdoc/>
    public override void Draw(Painter painter)
    {
        if (_tiles.Count == 0)
        {
            return;
        }

        if (_squares is not null)
        {
            _squares.Draw(painter, Transform);
            return;
        }

        painter.Enter(Transform);
        var seen = painter.Visible;
        Pieces.Draw(painter, new Bounds(seen.Min * SpriteRenderer.UnitsInWorld, seen.Max * SpriteRenderer.UnitsInWorld));
    }

    /// <inheritdoc/>
    protected override void OnEnable()
    {
        _group = IsLoose ? null : SceneObject.GetInParents<TileGroup>();
        _squares = IsLoose ? null : _group?.Squares ?? new TileSquares();
        _squares?.Add(this);
        if (_group is null)
        {
            base.OnEnable();
        }
    }

    /// <inheritdoc/>
    protected override void OnDisable()
    {
        base.OnDisable();
        _squares?.Remove(this);
    }

    private void Change(Cell cell)
    {
        if (_squares is not null && _tiles.TryGetValue(cell, out var found))
        {
            var (reach, place) = (ReachOf(found.Tile), Grid.CellToLocal(cell) * SpriteRenderer.UnitsInWorld);
            _squares.Change(new Bounds(place + reach.Min, place + reach.Max));
        }
    }

    // Ground lies on all four corners of its cell, everything else in the middle.
    private Bounds ReachOf(Tile tile)
    {
        var half = Grid.CellSize * SpriteRenderer.UnitsInWorld / 2;
        var (middle, spread) = (new Vector2(0, half.Y), tile is GroundTile ? half : Vector2.Zero);
        return new Bounds(middle - spread + tile.Reach.Min, middle + spread + tile.Reach.Max);
    }
}
