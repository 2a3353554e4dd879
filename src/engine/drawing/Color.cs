using System.Globalization;
using SkiaSharp;

namespace Engine.Drawing;

/// <summary>A colour with red, green, blue and opacity from 0 to 1.</summary>
public readonly record struct Color(float R, float G, float B, float A = 1)
{
    /// <summary>Tints nothing.</summary>
    public static Color White => new(1, 1, 1);

    /// <summary>Invisible.</summary>
    public static Color Clear => default;

    /// <summary>Reads "RRGGBB" or "RRGGBBAA", with or without a leading "#".</summary>
    public static Color Parse(string hex) =>
        TryParse(hex, out var color) ? color : throw new FormatException($"'{hex}' is no colour.");

    /// <summary>Reads "RRGGBB" or "RRGGBBAA", with or without a leading "#"; false for anything else.</summary>
    public static bool TryParse(ReadOnlySpan<char> hex, out Color color)
    {
        color = default;
        var digits = hex.TrimStart('#');
        if (digits.Length is not (6 or 8) || !uint.TryParse(digits, NumberStyles.HexNumber, CultureInfo.InvariantCulture, out var value))
        {
            return false;
        }

        if (digits.Length == 6)
        {
            value = (value << 8) | 0xFF;
        }

        color = new Color((value >> 24) / 255f, ((value >> 16) & 0xFF) / 255f, ((value >> 8) & 0xFF) / 255f, (value & 0xFF) / 255f);
        return true;
    }

    /// <summary>The same colour with another opacity.</summary>
    public Color WithAlpha(float alpha) => this with { A = alpha };

    /// <summary>A colour on the way from one to another.</summary>
    public static Color Lerp(Color from, Color to, float progress) => new(
        from.R + ((to.R - from.R) * progress),
        from.G + ((to.G - from.G) * progress),
        from.B + ((to.B - from.B) * progress),
        from.A + ((to.A - from.A) * progress));

    /// <summary>The same colour for Skia.</summary>
    public SKColorF ToSkia() => new(R, G, B, A);
}
