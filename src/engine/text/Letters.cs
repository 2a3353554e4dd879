using SkiaSharp;

namespace Engine.Text;

/// <summary>
/// Signs that are drawn in one go. Straight ones are a blob, whose signs the drawing library keeps as bitmaps, rims
/// included; bent ones are outlines.
/// </summary>
internal readonly record struct Letters(SKTextBlob? Straight, SKPath? Bent) : IDisposable
{
    /// <summary>A rectangle that none of the signs leaves.</summary>
    public SKRect Bounds => Straight?.Bounds ?? Bent?.Bounds ?? SKRect.Empty;

    /// <summary>Takes from a layout the signs of some characters, each moved as its bend says, if there are any.</summary>
    public static Letters Of(TextLayout layout, SKMatrix[]? bends, Func<int, bool> characters) => bends is null
        ? new Letters(Write(layout, characters), null)
        : new Letters(null, Outline(layout, bends, characters));

    /// <summary>The outlines of some characters as one shape.</summary>
    public static SKPath Outline(TextLayout layout, SKMatrix[]? bends, Func<int, bool> characters)
    {
        using var builder = new SKPathBuilder();
        var index = 0;
        foreach (var run in layout.Runs)
        {
            var pen = Pen.Of(run.Face, layout.Size);
            for (var i = 0; i < run.Glyphs.Length; i++)
            {
                using var shape = pen.GetGlyphPath(run.Glyphs[i]);
                if (shape is null || shape.IsEmpty)
                {
                    continue;
                }

                var place = SKMatrix.CreateTranslation(run.Places[i].X, run.Places[i].Y);
                var bend = bends?[index++] ?? SKMatrix.Identity;
                if (characters(run.Characters[i]))
                {
                    builder.AddPath(shape, bend.PreConcat(place));
                }
            }
        }

        return builder.Detach();
    }

    public void Draw(SKCanvas canvas, SKPaint paint)
    {
        if (Straight is not null)
        {
            canvas.DrawText(Straight, 0, 0, paint);
        }
        else if (Bent is not null)
        {
            canvas.DrawPath(Bent, paint);
        }
    }

    public void Dispose()
    {
        Straight?.Dispose();
        Bent?.Dispose();
    }

    private static SKTextBlob? Write(TextLayout layout, Func<int, bool> characters)
    {
        using var builder = new SKTextBlobBuilder();
        foreach (var run in layout.Runs)
        {
            var chosen = Enumerable.Range(0, run.Glyphs.Length).Where(i => characters(run.Characters[i])).ToArray();
            if (chosen.Length > 0)
            {
                builder.AddPositionedRun(
                    Array.ConvertAll(chosen, i => run.Glyphs[i]),
                    Pen.Of(run.Face, layout.Size),
                    Array.ConvertAll(chosen, i => run.Places[i]));
            }
        }

        return builder.Build();
    }
}
