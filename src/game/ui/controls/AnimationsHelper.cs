using System.Numerics;

namespace Core.UI.Components;

public static class AnimationsHelper
{
    /// <summary>
    /// How something that looks up has to be turned at the middle one of three points, to look along the way from the
    /// first to the last. In degrees, for <c>SetRotationZ</c>.
    /// </summary>
    public static float GetMiddleRotation(Vector3 a, Vector3 b, Vector3 c) => GetMiddleRotation(a, b, c, out _);

    /// <summary>The same; the weight is where on the whole way the middle point lies, from 0 to 1.</summary>
    public static float GetMiddleRotation(Vector3 a, Vector3 b, Vector3 c, out float weight)
    {
        var (first, second) = (new Vector2(b.X - a.X, b.Y - a.Y), new Vector2(c.X - b.X, c.Y - b.Y));
        var length = first.Length() + second.Length();
        weight = length > 0 ? first.Length() / length : 0.5f;
        var turn = MathF.IEEERemainder(Rotation(second) - Rotation(first), 360);
        return Rotation(first) + (turn * weight);
    }

    private static float Rotation(Vector2 way) => float.RadiansToDegrees(MathF.Atan2(way.Y, way.X)) - 90;
}
