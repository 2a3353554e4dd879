using System.Numerics;
using Engine.Scenes;

namespace Engine.Drawing;

/// <summary>
/// Lays tiles on the cells of the <see cref="TileGrid"/> on its object or above. It draws itself from a few large
/// pictures, which are made anew only where tiles have changed.
/// </summary>
public sealed class TileMap : StageComponent
{
    private readonly Dictionary<Cell, (Tile Tile, Color Color)> _tiles = [];
    private readonly TileChunks _chunks;
    private TileGrid? _grid;

    /// <summary>Makes an empty map that still has to be added to an object.</summary>
    public TileMap() => _chunks = new TileChunks(this);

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

            if (value is null)
            {
                _tiles.Remove(cell);
            }
            else
            {
                _tiles[cell] = (value, Color.White);
            }

            _chunks.Forget(cell);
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
            _chunks.Forget(cell);
        }
    }

    /// <summary>Takes all tiles away.</summary>
    public void Clear()
    {
        _tiles.Clear();
        _chunks.Clear();
    }

    /// <inheritdoc/>
    public override void Draw(Painter painter)
    {
        if (_tiles.Count > 0)
        {
            painter.Enter(Transform);
            _chunks.Draw(painter);
        }
    }
}
