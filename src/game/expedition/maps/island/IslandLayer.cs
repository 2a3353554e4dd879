using System.Numerics;
using Engine.Drawing;

namespace Game.Expedition.Maps;

/// <summary>What is true of some cells of an island beyond their ground, such as that nobody can climb a cliff.</summary>
public sealed class IslandLayer
{
    private readonly TileFlags _flags;
    private readonly Picture? _picture;
    private readonly List<string> _cells = [];

    public TileFlags Flags => _flags;

    /// <summary>Drawn like the ground, with an x on each cell of the layer.</summary>
    public IReadOnlyList<string> Cells => _cells;

    internal MapLayer Lay(SceneObject island)
    {
        var place = new SceneObject($"layer {_flags}");
        var group = island.Transform.Find(_flags.HasFlag(TileFlags.Cloud) ? IslandGround.Fog : IslandGround.Land)!;
        Place.Put(place, group.SceneObject, Vector2.Zero);
        var map = place.Add<TileMap>();
        map.IsEnabled = _picture is not null;
        var tile = new Tile { Pictures = _picture is null ? [] : [_picture] };
        foreach (var cell in MarkedCells.Find(_cells))
        {
            map[cell] = tile;
        }

        // Every crate closes its cells, too, and no cliff must grow under it.
        var isPainted = _picture is not null && !_flags.HasFlag(TileFlags.MovementRestricted);
        return place.Add(new MapLayer { TileMap = map, Tile = isPainted ? tile : null, Flags = _flags });
    }
}
