using System.Numerics;
using Engine.Drawing;

namespace Engine.Motion;

/// <summary>The arithmetic that a kind of value needs to be led from one to another.</summary>
/// <param name="Mix">The value that lies this share of the way from the first to the second, or beyond them.</param>
/// <param name="Add">The sum.</param>
/// <param name="Aim">The end to lead to, from a start, when a goal is given.</param>
internal sealed record Blend<T>(Func<T, T, float, T> Mix, Func<T, T, T> Add, Func<T, T, T> Aim);

/// <summary>The kinds of value that tweens can lead.</summary>
internal static class Blend
{
    public static readonly Blend<float> Float = Of<float>((a, b, way) => a + ((b - a) * way), (a, b) => a + b);

    public static readonly Blend<long> Long = Of<long>(
        (a, b, way) => a + (long)Math.Round((b - a) * (double)way), (a, b) => a + b);

    public static readonly Blend<Vector2> Vector2 = Of<Vector2>((a, b, way) => a + ((b - a) * way), (a, b) => a + b);

    public static readonly Blend<Vector3> Vector3 = Of<Vector3>((a, b, way) => a + ((b - a) * way), (a, b) => a + b);

    public static readonly Blend<Color> Color = Of<Color>(
        Drawing.Color.Lerp, (a, b) => new Color(a.R + b.R, a.G + b.G, a.B + b.B, a.A + b.A));

    /// <summary>Angles in degrees, which take the shorter way round.</summary>
    public static readonly Blend<Vector3> Angles = Vector3 with
    {
        Aim = (from, to) => from + new Vector3(Turn(to.X - from.X), Turn(to.Y - from.Y), Turn(to.Z - from.Z)),
    };

    private static Blend<T> Of<T>(Func<T, T, float, T> mix, Func<T, T, T> add) => new(mix, add, (_, goal) => goal);

    private static float Turn(float degrees) => MathF.IEEERemainder(degrees, 360);
}
