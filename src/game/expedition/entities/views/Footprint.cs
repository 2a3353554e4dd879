using System.Numerics;
using Game.Expedition.Maps;
using Game.Location;

namespace Game.Expedition.Entities.Views;

/// <summary>The diamond that an object covers, seen from its lowest corner, where the object itself stands.</summary>
internal readonly struct Footprint(AxialSize size)
{
    public Vector2 Middle => Place.Of(new Vector2(size.X, size.Y) / 2);

    public Vector2 Left => Place.Of(new Vector2(0, size.Y));

    public Vector2 Right => Place.Of(new Vector2(size.X, 0));
}
