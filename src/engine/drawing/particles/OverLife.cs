/*
 * Finds a value between evenly spaced ones by turning progress into an index and a fraction, then
 * blending two neighbours.
 */
namespace Engine.Drawing;

/// <summary>Values at even distances over a life from 0 to 1.</summary>
internal static class OverLife
{
    public static float At(IReadOnlyList<float> values, float progress)
    {
        var (index, part) = Locate(values.Count, progress);
        return part == 0 ? values[index] : values[index] + ((values[index + 1] - values[index]) * part);
    }

    public static Color At(IReadOnlyList<Color> values, float progress)
    {
        var (index, part) = Locate(values.Count, progress);
        return part == 0 ? values[index] : Color.Lerp(values[index], values[index + 1], part);
    }

    private static (int Index, float Part) Locate(int count, float progress)
    {
        // With three values, 0.75 gives place 1.5: index 1, part 0.5. At 1 the part is 0, so
        // nothing past the end is read.
        var place = Math.Clamp(progress, 0, 1) * (count - 1);
        return ((int)place, place - (int)place);
    }
}
