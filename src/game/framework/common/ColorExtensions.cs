using Engine.Drawing;

namespace Core.Common.Extensions;

public static class ColorExtensions
{
    /// <summary>Writes the colour as texts name it in their tags: "#RRGGBBAA".</summary>
    public static string ToHexString(this Color color) =>
        $"#{Part(color.R):X2}{Part(color.G):X2}{Part(color.B):X2}{Part(color.A):X2}";

    private static int Part(float share) => (int)MathF.Round(Math.Clamp(share, 0, 1) * 255);
}
