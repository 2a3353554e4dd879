using System.Numerics;

namespace Game.Splines;

/// <summary>A soft turning that passes through each of its rotations at the rotation's own time.</summary>
public sealed class CatmullRomSplineQ : Spline<CatmullRomSplineQ.Point>
{
    /// <param name="points">By time.</param>
    /// <param name="loop">Whether it is closed.</param>
    public CatmullRomSplineQ(Point[] points, bool loop = false)
        : base(points, loop)
    {
    }

    /// <summary>Turns at an even speed. Rotations that differ in nothing from the one before are left out.</summary>
    public CatmullRomSplineQ(Quaternion[] points, bool loop, float duration, float startTime = 0, bool is2D = false)
        : this(Spread(points, duration, startTime, (a, b) => Angle(a, b, is2D), (rotation, time) => new Point(rotation, time)), loop)
    {
    }

    /// <summary>The shorter way, straight through.</summary>
    public static Quaternion Interpolate(Quaternion a, Quaternion b, float time, float from, float to)
    {
        var share = Ratio(time, from, to);
        return Normalize((a * (1 - share)) + (Facing(b, a) * share));
    }

    /// <summary>The shorter way, at an even speed.</summary>
    public static Quaternion InterpolateS(Quaternion a, Quaternion b, float time, float from, float to) =>
        Normalize(Quaternion.Slerp(a, b, Ratio(time, from, to)));

    /// <summary>The rotation between the two inner of four.</summary>
    public static Quaternion Get(Point a, Point b, Point c, Point d, float time)
    {
        var (start, end) = (Facing(a.Rotation, b.Rotation), Facing(c.Rotation, b.Rotation));
        var first = Interpolate(start, b.Rotation, time, a.Time, b.Time);
        var middle = InterpolateS(b.Rotation, end, time, b.Time, c.Time);
        var last = Interpolate(end, Facing(d.Rotation, b.Rotation), time, c.Time, d.Time);
        return Interpolate(
            Interpolate(first, middle, time, a.Time, c.Time),
            Interpolate(middle, last, time, b.Time, d.Time),
            time,
            b.Time,
            c.Time);
    }

    public Quaternion Get(float time)
    {
        if (Keyframes == 0)
        {
            return default;
        }

        time = Wrap(time);
        var (a, b, c, d) = Around(time);
        return Get(a, b, c, d, time);
    }

    /// <summary>The same rotation, written so that the way from the other one is the shorter.</summary>
    private static Quaternion Facing(Quaternion rotation, Quaternion other) =>
        Quaternion.Dot(rotation, other) < 0 ? -rotation : rotation;

    private static Quaternion Normalize(Quaternion rotation) =>
        rotation.Length() > 0 ? Quaternion.Normalize(rotation) : Quaternion.Identity;

    /// <summary>How far apart two rotations take what pointed up, in degrees.</summary>
    private static float Angle(Quaternion a, Quaternion b, bool is2D)
    {
        var (first, second) = (Vector3.Transform(Vector3.UnitY, a), Vector3.Transform(Vector3.UnitY, b));
        if (is2D)
        {
            (first.Z, second.Z) = (0, 0);
        }

        var lengths = first.Length() * second.Length();
        return lengths < 1e-15f ? 0 : float.RadiansToDegrees(MathF.Acos(Math.Clamp(Vector3.Dot(first, second) / lengths, -1, 1)));
    }

    public readonly record struct Point : ISplinePoint<Point>
    {
        public Point(Quaternion rotation, float time) => (Rotation, Time) = (Normalize(rotation), time);

        public Quaternion Rotation { get; }

        public float Time { get; private init; }

        public Point At(float time) => this with { Time = time };
    }
}
