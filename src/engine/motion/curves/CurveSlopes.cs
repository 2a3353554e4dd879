namespace Engine.Motion;

/// <summary>Finds the slopes that make a curve soft where its keys give none.</summary>
internal static class CurveSlopes
{
    public static void Soften(CurveKey[] keys)
    {
        for (var i = 0; i < keys.Length; i++)
        {
            var key = keys[i];
            if (float.IsNaN(key.SlopeIn) || float.IsNaN(key.SlopeOut))
            {
                var slope = Slope(i > 0 ? keys[i - 1] : null, key, i < keys.Length - 1 ? keys[i + 1] : null);
                keys[i] = new CurveKey(
                    key.Time,
                    key.Value,
                    float.IsNaN(key.SlopeIn) ? slope : key.SlopeIn,
                    float.IsNaN(key.SlopeOut) ? slope : key.SlopeOut);
            }
        }
    }

    // Flat at a highest or lowest point; otherwise between the slopes on both sides, nearer to the flatter one.
    private static float Slope(CurveKey? before, CurveKey key, CurveKey? after)
    {
        var left = before is { } from ? Steepness(from, key) : float.NaN;
        var right = after is { } to ? Steepness(key, to) : float.NaN;
        return (before, after) switch
        {
            (null, null) => 0,
            (null, _) => right,
            (_, null) => left,
            _ => left * right <= 0 ? 0 : 2 * left * right / (left + right),
        };
    }

    private static float Steepness(CurveKey from, CurveKey to) =>
        to.Time > from.Time ? (to.Value - from.Value) / (to.Time - from.Time) : 0;
}
