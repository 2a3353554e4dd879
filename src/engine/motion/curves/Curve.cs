using Newtonsoft.Json;

namespace Engine.Motion;

/// <summary>
/// A value over time, drawn through keys. Before the first key it has the first value, after the last key the last.
/// In content it is a list of points, [[0, 0], [0.5, 1.2], [1, 1]], which may have slopes, [0.5, 1.2, 0, 0], or a number.
/// </summary>
[JsonConverter(typeof(CurveConverter))]
public sealed class Curve
{
    private readonly CurveKey[] _keys;

    /// <summary>
    /// A curve through keys. Where they give no slope it is soft, and never swings past a highest or lowest key.
    /// </summary>
    public Curve(params IEnumerable<CurveKey> keys)
        : this(keys, repeats: false)
    {
    }

    private Curve(IEnumerable<CurveKey> keys, bool repeats)
    {
        _keys = [.. keys.OrderBy(key => key.Time)];
        CurveSlopes.Soften(_keys, repeats);
        Repeats = repeats;
    }

    /// <summary>The points, by time.</summary>
    public IReadOnlyList<CurveKey> Keys => _keys;

    /// <summary>Whether the curve starts again at 0 after every whole second, the last key leading to the first.</summary>
    public bool Repeats { get; }

    /// <summary>A curve that goes round and round within one second.</summary>
    public static Curve Cycle(params IEnumerable<CurveKey> keys) => new(keys, repeats: true);

    /// <summary>The value at a time.</summary>
    public float Evaluate(float time)
    {
        if (_keys.Length == 0)
        {
            return 0;
        }

        if (Repeats)
        {
            time -= MathF.Floor(time);
        }

        var after = 0;
        while (after < _keys.Length && _keys[after].Time <= time)
        {
            after++;
        }

        if (after > 0 && after < _keys.Length)
        {
            return Between(_keys[after - 1], _keys[after], time);
        }

        if (!Repeats)
        {
            return _keys[after == 0 ? 0 : ^1].Value;
        }

        var (last, first) = (_keys[^1], _keys[0]);
        return after == 0
            ? Between(last with { Time = last.Time - 1 }, first, time)
            : Between(last, first with { Time = first.Time + 1 }, time);
    }

    private static float Between(in CurveKey from, in CurveKey to, float time)
    {
        var length = to.Time - from.Time;
        if (length <= 0 || !float.IsFinite(from.SlopeOut) || !float.IsFinite(to.SlopeIn))
        {
            return from.Value;
        }

        // The cubic with the given values and slopes at both ends.
        var t = (time - from.Time) / length;
        var rise = to.Value - from.Value;
        var start = from.SlopeOut * length;
        var end = to.SlopeIn * length;
        return from.Value + (t * (start + (t * ((3 * rise) - (2 * start) - end + (t * (start + end - (2 * rise)))))));
    }
}
