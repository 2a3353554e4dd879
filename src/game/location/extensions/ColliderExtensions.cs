using System.Numerics;
using Engine.Drawing;

namespace Game.Location.Extensions;

public static class ColliderExtensions
{
    /// <summary>Lets the player hit the diamond that an area of cells looks like on the map.</summary>
    public static void FitIsoRect(this PolygonShape shape, Vector2 size, Vector2 offset, float multiplier)
    {
        shape.Offset = offset;
        shape.Points =
        [
            new Vector2(-2 * size.Y, size.Y - 1) * multiplier,
            new Vector2(0, -1) * multiplier,
            new Vector2(2 * size.X, size.X - 1) * multiplier,
            new Vector2(2 * (size.X - size.Y), size.X + size.Y - 1) * multiplier,
        ];
    }
}
