using Engine.Drawing;
using Game.Location;

namespace Game.Expedition.Maps;

/// <summary>
/// A tile map that means something: each of its cells has the layer's flags. The other way round it shows them too,
/// since it paints its tile wherever an object brings one of these flags.
/// </summary>
public sealed class MapLayer : Component
{
    public required TileMap TileMap { get; init; }

    /// <summary>What the layer paints; one that only gives its flags to cells has none.</summary>
    public Tile? Tile { get; init; }

    public TileFlags Flags { get; init; }

    public IEnumerable<AxialPosition> AxialPositions => TileMap.Cells.Select(cell => (AxialPosition)cell);

    public bool Visible
    {
        get => TileMap.IsEnabled;
        set => TileMap.IsEnabled = value;
    }

    public bool HasTile(AxialPosition cell) => TileMap[cell] is not null;

    public void SetTile(AxialPosition cell, bool isThere)
    {
        if (Tile is not null)
        {
            TileMap[cell] = isThere ? Tile : null;
        }
    }
}
