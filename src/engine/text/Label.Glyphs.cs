using System.Numerics;
using SkiaSharp;

namespace Engine.Text;

public sealed partial class Label
{
    private readonly List<Glyph> _glyphs = [];

    /// <summary>
    /// All visible signs where they stand by themselves, in drawing order. Change the boxes and hand them to
    /// <see cref="SetGlyphs"/>; the list is the label's own and valid until the next call.
    /// </summary>
    public List<Glyph> GetGlyphs()
    {
        _glyphs.Clear();
        var fit = Fit();
        var corner = UpperLeft(fit);
        foreach (var (ink, baseline) in fit.Layout.InkBoxes())
        {
            _glyphs.Add(new Glyph
            {
                LowerLeft = ToLabel(ink.Left, ink.Bottom),
                UpperLeft = ToLabel(ink.Left, ink.Top),
                UpperRight = ToLabel(ink.Right, ink.Top),
                LowerRight = ToLabel(ink.Right, ink.Bottom),
                Baseline = ToLabel(0, baseline).Y,
            });
        }

        return _glyphs;

        Vector2 ToLabel(float x, float y) => corner + (new Vector2(x, -y) * fit.Scale);
    }

    /// <summary>Shows each sign in its changed box, until the text changes or is laid out anew.</summary>
    public void SetGlyphs(List<Glyph> glyphs)
    {
        var fit = Fit();
        var corner = UpperLeft(fit);
        _bends = [.. fit.Layout.InkBoxes().Zip(glyphs, (box, glyph) => Bend(box.Ink, glyph))];
        ForgetInk();

        SKMatrix Bend(SKRect ink, in Glyph glyph)
        {
            // The letter's shape follows the box's middle lines, so that a box wider at its top doesn't tilt it.
            var middle = ToLayout((glyph.LowerLeft + glyph.UpperLeft + glyph.UpperRight + glyph.LowerRight) / 4);
            var across = ToLayout((glyph.UpperRight + glyph.LowerRight) / 2) - ToLayout((glyph.UpperLeft + glyph.LowerLeft) / 2);
            var down = ToLayout((glyph.LowerLeft + glyph.LowerRight) / 2) - ToLayout((glyph.UpperLeft + glyph.UpperRight) / 2);
            across /= ink.Width;
            down /= ink.Height;
            return new SKMatrix(
                across.X, down.X, middle.X - (across.X * ink.MidX) - (down.X * ink.MidY),
                across.Y, down.Y, middle.Y - (across.Y * ink.MidX) - (down.Y * ink.MidY),
                0, 0, 1);
        }

        Vector2 ToLayout(Vector2 point) => (point - corner) * new Vector2(1, -1) / fit.Scale;
    }
}
