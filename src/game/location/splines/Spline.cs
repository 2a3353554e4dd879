namespace Game.Splines;

/// <summary>A point that a curve reaches at a time.</summary>
public interface ISplinePoint<TPoint>
{
    float Time { get; }

    /// <summary>The same place at another time.</summary>
    TPoint At(float time);
}

/// <summary>
/// Points in the order of their times. Before the first and after the last a curve through them stands still; a closed
/// one, whose last point is the first again, goes round for ever.
/// </summary>
public abstract class Spline<TPoint>
    where TPoint : struct, ISplinePoint<TPoint>
{
    private readonly bool _loop;
    private readonly float _from;
    private readonly float _to;

    protected Spline(TPoint[] points, bool loop)
    {
        ArgumentNullException.ThrowIfNull(points);
        (Points, _loop) = (points, loop);
        if (points.Length > 0)
        {
            (_from, _to) = (points[0].Time, points[^1].Time);
        }
    }

    public int Keyframes => Points.Length;

    public float Duration => _to - _from;

    protected TPoint[] Points { get; }

    /// <summary>The last point that has been reached by then.</summary>
    public int GetIndex(float time)
    {
        time = Wrap(time);
        var (first, behind) = (0, Points.Length);
        while (first < behind)
        {
            var middle = (first + behind) / 2;
            if (Points[middle].Time <= time)
            {
                first = middle + 1;
            }
            else
            {
                behind = middle;
            }
        }

        return first - 1;
    }

    public float GetTime(int key) => Has(key) ? Points[key].Time : 0;

    /// <summary>How far a time is on its way between two others.</summary>
    protected static float Ratio(float time, float from, float to) => from == to ? 1 : (time - from) / (to - from);

    /// <summary>Gives each point the time at which somebody passes it who walks at an even speed.</summary>
    protected static TPoint[] Spread<TValue>(
        TValue[] points, float duration, float startTime, Func<TValue, TValue, float> distance, Func<TValue, float, TPoint> make)
    {
        ArgumentNullException.ThrowIfNull(points);
        if (!(duration > 0))
        {
            throw new ArgumentException("duration must be greater than zero", nameof(duration));
        }

        var kept = new List<(TValue Value, float Walked)>();
        foreach (var point in points)
        {
            var step = kept.Count == 0 ? 0 : distance(kept[^1].Value, point);
            if (kept.Count == 0 || step != 0)
            {
                kept.Add((point, (kept.Count == 0 ? 0 : kept[^1].Walked) + step));
            }
        }

        return [.. kept.Select(point => make(
            point.Value, startTime + (point.Walked == 0 ? 0 : duration * (point.Walked / kept[^1].Walked))))];
    }

    protected bool Has(int key) => key >= 0 && key < Points.Length;

    protected float Wrap(float time) =>
        !_loop ? Math.Clamp(time, _from, _to)
        : time < _from ? _to - ((_from - time) % Duration)
        : _from + ((time - _from) % Duration);

    /// <summary>The two points before and the two after a time; at the ends the last one stands for those that are missing.</summary>
    protected (TPoint A, TPoint B, TPoint C, TPoint D) Around(float time)
    {
        var index = GetIndex(time);
        return (Neighbour(index, -1), Points[index], Neighbour(index, 1), Neighbour(index, 2));
    }

    private TPoint Neighbour(int index, int step)
    {
        var last = Points.Length - 1;
        var neighbour = index + step;
        if (!_loop)
        {
            return Points[Math.Clamp(neighbour, 0, last)];
        }

        if (neighbour < 0)
        {
            return Points[neighbour + last].At(Points[neighbour + last].Time - Duration);
        }

        return neighbour > last ? Points[neighbour - last].At(Points[neighbour - last].Time + Duration) : Points[neighbour];
    }
}
