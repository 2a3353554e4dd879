/*
 * Fills plain shapes with one shared paint. Both public methods first let PrepareFill set its
 * colour and stop if nothing would show; then they draw through Canvas, which first flushes
 * waiting pictures, so that the shape covers them.
 */
using System.Numerics;
using Engine.Scenes;
using SkiaSharp;

namespace Engine.Drawing;

public sealed partial class Painter
{
    private readonly SKPaint _fill = new() { IsAntialias = true };
    private readonly SoftHole _hole = new();

    /// <summary>Fills a rectangle. A corner radius of half its size makes a circle.</summary>
    public void Fill(Bounds area, Color color, float cornerRadius = 0)
    {
        if (!PrepareFill(color))
        {
            return;
        }

        var rect = new SKRect(area.Min.X, area.Min.Y, area.Max.X, area.Max.Y);
        if (cornerRadius > 0)
        {
            Canvas.DrawRoundRect(rect, cornerRadius, cornerRadius, _fill);
        }
        else
        {
            Canvas.DrawRect(rect, _fill);
        }
    }

    /// <summary>Fills a rectangle around a round hole; its edge fades over <paramref name="softness"/> outward.</summary>
    public void FillWithHole(Bounds area, Color color, Vector2 center, float radius, float softness)
    {
        if (!PrepareFill(color))
        {
            return;
        }

        // The shader takes over the opacity that PrepareFill has worked out, so it must be made
        // before the paint turns opaque. Otherwise opacity would count twice: 0.5 would look like
        // 0.25.
        _fill.Shader = _hole.GetShader(color.WithAlpha(_fill.ColorF.Alpha), center, radius, softness);
        _fill.ColorF = new SKColorF(0, 0, 0, 1);
        Canvas.DrawRect(new SKRect(area.Min.X, area.Min.Y, area.Max.X, area.Max.Y), _fill);
        // Fill uses the same paint and would draw the hole again.
        _fill.Shader = null;
    }

    private bool PrepareFill(Color color)
    {
        var opacity = MathF.Min(1, color.A * Opacity);
        _fill.ColorF = color.WithAlpha(opacity).ToSkia();
        return opacity > 0;
    }
}
