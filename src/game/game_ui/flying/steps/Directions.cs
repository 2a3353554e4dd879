using System.Numerics;

namespace Game.FlyItems;

internal static class Directions
{
    /// <summary>One unit of the way from a point to another; nothing when they are the same.</summary>
    public static Vector3 From(Vector3 start, Vector3 end)
    {
        var way = end - start;
        var length = way.Length();
        return length > 0.00001f ? way / length : Vector3.Zero;
    }
}
