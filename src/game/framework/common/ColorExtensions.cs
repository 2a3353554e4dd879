using Engine.Drawing;

namespace Core.Common.Extensions;

public static class ColorExtensions
{
    /// <summary>Writes the colour as texts name it in their tags: "#RRGGBBAA".</summary>
    public static string ToHexString(this Color color) =>
        $"#{Part(color.R):X2}{Part(color.G):X2}{Part(color.B):X2}{Part(color.A):X2}";

    /// <summary>Whether two colours differ by less than a tolerance in percent. Opacity doesn't count.</summary>
    public static bool ColorTest(this Color a, Color b, float tolerance) =>
        (MathF.Abs(a.R - b.R) + MathF.Abs(a.G - b.G) + MathF.Abs(a.B - b.B)) / 3 * 100 < tolerance;

    /// <summary>Changes only the opacity of something.</summary>
    public static void SetFade(this IHasColor target, float fade) => target.Color = target.Color.WithAlpha(fade);

    private static int Part(float share) => (int)MathF.Round(Math.Clamp(share, 0, 1) * 255);
}
