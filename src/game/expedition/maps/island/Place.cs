using System.Numerics;
using Engine.Drawing;

namespace Game.Expedition.Maps;

/// <summary>Where things of an island lie when their place is counted in cells.</summary>
internal static class Place
{
    private static readonly Vector2 s_halfCell = new TileGrid().CellSize / 2;

    /// <summary>The same place in the island's own units.</summary>
    public static Vector2 Of(Vector2 cells) => new Vector2(cells.X - cells.Y, cells.X + cells.Y) * s_halfCell;

    /// <summary>Lays something into an island or into a thing, at a place in its units.</summary>
    public static void Put(SceneObject thing, SceneObject parent, Vector2 place)
    {
        thing.Transform.SetParent(parent.Transform, keepWorldPlace: false);
        thing.Transform.LocalPosition = new Vector3(place, 0);
    }
}
