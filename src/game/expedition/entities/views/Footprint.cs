using System.Numerics;
using Game.Expedition.Maps;
using Game.Location;

namespace Game.Expedition.Entities.Views;

/// <summary>The diamond that an object covers, seen from its lowest corner, where the object itself stands.</summary>
internal readonly struct Footprint(AxialSize size)
{
    private const float Rounding = 0.01f;

    public AxialSize Size => size;

    public Vector2 Middle => Place.Of(new Vector2(size.X, size.Y) / 2);

    public Vector2 Left => Place.Of(new Vector2(0, size.Y));

    public Vector2 Right => Place.Of(new Vector2(size.X, 0));

    /// <summary>Whether a place, seen from the middle, lies no further out than the corners.</summary>
    public bool Reaches(Vector2 place) =>
        Math.Abs(place.X) <= Right.X - Middle.X + Rounding && Math.Abs(place.Y) <= Middle.Y + Rounding;
}
