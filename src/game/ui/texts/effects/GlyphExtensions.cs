using System.Numerics;
using Engine.Text;

namespace Core.UI.Components;

internal static class GlyphExtensions
{
    public static Vector2 Middle(this in Glyph glyph) =>
        (glyph.LowerLeft + glyph.UpperLeft + glyph.UpperRight + glyph.LowerRight) / 4;

    /// <summary>The point on the baseline below the letter's middle.</summary>
    public static Vector2 Foot(this in Glyph glyph) => new((glyph.LowerLeft.X + glyph.UpperRight.X) / 2, glyph.Baseline);

    /// <summary>The same letter with every corner moved.</summary>
    public static Glyph Move(this in Glyph glyph, Func<Vector2, Vector2> move) => glyph with
    {
        LowerLeft = move(glyph.LowerLeft),
        UpperLeft = move(glyph.UpperLeft),
        UpperRight = move(glyph.UpperRight),
        LowerRight = move(glyph.LowerRight),
    };
}
