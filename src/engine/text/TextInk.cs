/*
 * Sorts a layout's signs by colour once, then draws them back to front: shadow, rim, letters. The
 * rim uses all visible signs together, the letters one group per colour. The paint is shared by
 * all instances, so each step sets what it needs before drawing.
 */
using Engine.Drawing;
using SkiaSharp;

namespace Engine.Text;

/// <summary>A laid-out text made ready for drawing; while it stays the same, drawing it works nothing out.</summary>
internal sealed class TextInk : IDisposable
{
    // A rim that lies a little lower gives letters a foot to stand on.
    private const float RimDrop = 0.05f;

    private static readonly SKPaint s_paint = new() { IsAntialias = true, StrokeJoin = SKStrokeJoin.Round };

    private readonly float _size;
    private readonly Letters _all;
    /// <summary>
    /// A group without a colour takes the one passed to Draw.
    /// </summary>
    private readonly List<(Letters Letters, Color? Color)> _groups = [];
    private readonly ShadowInk? _shadow;
    private readonly Rim? _rim;
    private readonly SKRect _bounds;

    public TextInk(TextLayout layout, List<ColorSpan> spans, SKMatrix[]? bends, Rim? rim, Shadow? shadow)
    {
        _size = layout.Size;
        _rim = rim;
        _all = Letters.Of(layout, bends, IsVisible);
        // The stroke reaches out by half its width and sits lower by the drop, so this margin
        // holds it: at size 40 and width 0.2 it is 10, of which 6 are needed.
        var margin = ((rim?.Width ?? 0) + RimDrop) * _size;
        _bounds = SKRect.Inflate(_all.Bounds, margin, margin);
        _shadow = shadow is { } soft ? new ShadowInk(layout, bends, IsVisible, soft) : null;
        if (spans.Count == 0)
        {
            // This group shares its shapes with _all instead of building them twice.
            _groups.Add((_all, null));
            return;
        }

        // The leading null stands for characters outside every span. Equal colours merge, so two
        // red spans and a blue one make three groups at most.
        foreach (var color in spans.Select(span => (Color?)span.Color).Prepend(null).Distinct())
        {
            if (color is not { A: 0 })
            {
                _groups.Add((Letters.Of(layout, bends, character => ColorAt(spans, character) == color), color));
            }
        }

        bool IsVisible(int character) => ColorAt(spans, character) is not { A: 0 };
    }

    /// <summary>Draws it with the upper left corner of its layout at the canvas's origin, y downward.</summary>
    public void Draw(SKCanvas canvas, Color color)
    {
        _shadow?.Draw(canvas, color.A);
        if (_rim is not { } rim)
        {
            DrawLetters(canvas, color);
            return;
        }

        // The rim of a fading text must not shine through its letters.
        if (color.A < 1)
        {
            // Rim and letters are drawn into a layer at full strength and fade as one when it is
            // restored. The letters therefore get opacity 1 below, or they would fade twice.
            s_paint.ColorF = Color.White.WithAlpha(color.A).ToSkia();
            canvas.SaveLayer(_bounds, s_paint);
        }
        else
        {
            canvas.Save();
        }

        DrawRim(canvas, rim);
        DrawLetters(canvas, color.WithAlpha(1));
        canvas.Restore();
    }

    public void Dispose()
    {
        _all.Dispose();
        _groups.ForEach(group => group.Letters.Dispose());
        _shadow?.Dispose();
    }

    private void DrawLetters(SKCanvas canvas, Color color)
    {
        s_paint.Style = SKPaintStyle.Fill;
        foreach (var (letters, own) in _groups)
        {
            // A tag replaces the label's colour but still fades with it: 0.5 in a text at 0.5
            // gives 0.25.
            s_paint.ColorF = (own is { } tag ? tag.WithAlpha(tag.A * color.A) : color).ToSkia();
            letters.Draw(canvas, s_paint);
        }
    }

    private void DrawRim(SKCanvas canvas, Rim rim)
    {
        var drop = RimDrop * _size;
        s_paint.Style = SKPaintStyle.Stroke;
        s_paint.StrokeWidth = rim.Width * _size;
        s_paint.ColorF = rim.Color.ToSkia();
        canvas.Translate(0, drop);
        _all.Draw(canvas, s_paint);
        canvas.Translate(0, -drop);
    }

    private static Color? ColorAt(List<ColorSpan> spans, int character)
    {
        // Inner spans come after outer ones, so searching from the end lets the innermost win:
        // with spans 0–10 and 3–5, character 4 takes the second.
        for (var i = spans.Count - 1; i >= 0; i--)
        {
            if (character >= spans[i].Start && character < spans[i].End)
            {
                return spans[i].Color;
            }
        }

        return null;
    }
}
