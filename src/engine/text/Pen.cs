using SkiaSharp;

namespace Engine.Text;

/// <summary>The one way in which letters are drawn: smooth, unhinted, at any place between two pixels.</summary>
internal static class Pen
{
    private static readonly SKFont s_font = new()
    {
        Edging = SKFontEdging.Antialias,
        Hinting = SKFontHinting.None,
        Subpixel = true,
        LinearMetrics = true,
    };

    /// <summary>This face at this size, until the next call.</summary>
    public static SKFont Of(SKTypeface face, float size)
    {
        s_font.Typeface = face;
        s_font.Size = size;
        return s_font;
    }
}
