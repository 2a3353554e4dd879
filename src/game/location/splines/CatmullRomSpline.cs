using System.Numerics;

namespace Game.Splines;

/// <summary>A soft curve that passes through each of its points at the point's own time.</summary>
public sealed class CatmullRomSpline : Spline<CatmullRomSpline.Point>
{
    private readonly bool _linearZ;

    /// <param name="points">By time.</param>
    /// <param name="loop">Whether it is closed.</param>
    /// <param name="linearZ">Lets z go straight from point to point.</param>
    public CatmullRomSpline(Point[] points, bool loop = false, bool linearZ = false)
        : base(points, loop) => _linearZ = linearZ;

    /// <summary>A way that is walked at an even speed. Points that lie on the one before are left out.</summary>
    /// <param name="points">The way.</param>
    /// <param name="loop">Whether it is closed.</param>
    /// <param name="duration">Seconds for the whole of it.</param>
    /// <param name="startTime">When it begins.</param>
    /// <param name="is2D">Leaves z out of account when distances are measured.</param>
    /// <param name="linearZ">Lets z go straight from point to point.</param>
    public CatmullRomSpline(Vector3[] points, bool loop, float duration, float startTime = 0, bool is2D = false, bool linearZ = false)
        : this(Spread(points, duration, startTime, (a, b) => Distance(a, b, is2D), (place, time) => new Point(place, time)), loop, linearZ)
    {
    }

    public static Vector3 Interpolate(Point a, Point b, float time, float from, float to) =>
        Interpolate(a.Position, b.Position, time, from, to);

    public static Vector3 Interpolate(Vector3 a, Vector3 b, float time, float from, float to) =>
        a + ((b - a) * Ratio(time, from, to));

    public static Vector3 InterpolateXY(Point a, Point b, float time, float from, float to) =>
        InterpolateXY(a.Position, b.Position, time, from, to);

    public static Vector3 InterpolateXY(Vector3 a, Vector3 b, float time, float from, float to) =>
        Interpolate(a, b, time, from, to) with { Z = a.Z };

    /// <summary>The place between the two inner of four points.</summary>
    public static Vector3 Get(Point a, Point b, Point c, Point d, float time)
    {
        var first = Interpolate(a, b, time, a.Time, b.Time);
        var middle = Interpolate(b, c, time, b.Time, c.Time);
        var last = Interpolate(c, d, time, c.Time, d.Time);
        return Interpolate(
            Interpolate(first, middle, time, a.Time, c.Time),
            Interpolate(middle, last, time, b.Time, d.Time),
            time,
            b.Time,
            c.Time);
    }

    public Vector3 Get(float time)
    {
        if (Keyframes == 0)
        {
            return Vector3.Zero;
        }

        time = Wrap(time);
        var (a, b, c, d) = Around(time);
        var place = Get(a, b, c, d, time);
        return _linearZ ? place with { Z = Interpolate(b, c, time, b.Time, c.Time).Z } : place;
    }

    public void SetPosition(int key, Vector3 position) => SetKeyframe(key, position, GetTime(key));

    public void SetTime(int key, float time)
    {
        if (Has(key))
        {
            Points[key] = Points[key].At(time);
        }
    }

    public void SetKeyframe(int key, Vector3 position, float time)
    {
        if (Has(key))
        {
            Points[key] = new Point(position, time);
        }
    }

    private static float Distance(Vector3 a, Vector3 b, bool is2D) => (is2D ? (b - a) with { Z = 0 } : b - a).Length();

    public readonly record struct Point(Vector3 Position, float Time) : ISplinePoint<Point>
    {
        public Point At(float time) => this with { Time = time };
    }
}
