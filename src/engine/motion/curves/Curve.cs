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
    {
        _keys = [.. keys.OrderBy(key => key.Time)];
        CurveSlopes.Soften(_keys);
    }

    /// <summary>The points, by time.</summary>
    public IReadOnlyList<CurveKey> Keys => _keys;

    /// <summary>The value at a time.</summary>
    public float Evaluate(float time)
    {
        if (_keys.Length == 0)
        {
            return 0;
        }

        var after = 0;
        while (after < _keys.Length && _keys[after].Time <= time)
        {
            after++;
        }

        return after > 0 && after < _keys.Length
            ? Between(_keys[after - 1], _keys[after], time)
            : _keys[after == 0 ? 0 : ^1].Value;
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
