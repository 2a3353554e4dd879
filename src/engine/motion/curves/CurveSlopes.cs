namespace Engine.Motion;

/// <summary>Finds the slopes that make a curve through plain points soft.</summary>
internal static class CurveSlopes
{
    public static IEnumerable<CurveKey> Smooth((float Time, float Value)[] points, bool repeats)
    {
        for (var i = 0; i < points.Length; i++)
        {
            var slope = Slope(Before(points, i, repeats), points[i], After(points, i, repeats));
            yield return new CurveKey(points[i].Time, points[i].Value, slope, slope);
        }
    }

    private static (float Time, float Value) Before((float Time, float Value)[] points, int i, bool repeats) =>
        i > 0 ? points[i - 1] : repeats ? (points[^1].Time - 1, points[^1].Value) : points[i];

    private static (float Time, float Value) After((float Time, float Value)[] points, int i, bool repeats) =>
        i < points.Length - 1 ? points[i + 1] : repeats ? (points[0].Time + 1, points[0].Value) : points[i];

    // Flat at a highest or lowest point; otherwise between the slopes on both sides, nearer to the flatter one.
    private static float Slope((float Time, float Value) before, (float Time, float Value) at, (float Time, float Value) after)
    {
        var left = Steepness(before, at);
        var right = Steepness(at, after);
        if (before == at || at == after)
        {
            return left + right;
        }

        return left * right <= 0 ? 0 : 2 * left * right / (left + right);
    }

    private static float Steepness((float Time, float Value) from, (float Time, float Value) to) =>
        to.Time > from.Time ? (to.Value - from.Value) / (to.Time - from.Time) : 0;
}
