/*
 * Gathers the visible letters into one outline when built, so that drawing only sets a colour and
 * moves the canvas. It owns the outline, paint and blur until it is disposed of.
 */
using SkiaSharp;

namespace Engine.Text;

/// <summary>A text's shadow: all letters as one shape, since the shadows of two neighbours would darken each other.</summary>
internal sealed class ShadowInk : IDisposable
{
    private readonly SKPath _shape;
    private readonly SKPaint _paint;
    private readonly SKMaskFilter _blur;
    private readonly Shadow _shadow;
    private readonly float _size;

    public ShadowInk(TextLayout layout, SKMatrix[]? bends, Func<int, bool> characters, Shadow shadow)
    {
        _shadow = shadow;
        _size = layout.Size;
        _shape = Letters.Outline(layout, bends, characters);
        // The floor keeps the blur's radius above zero for a softness of 0; softness 0.1 at size
        // 40 gives 4.
        _blur = SKMaskFilter.CreateBlur(SKBlurStyle.Normal, Math.Max(0.01f, shadow.Softness * _size));
        _paint = new SKPaint { IsAntialias = true, MaskFilter = _blur };
    }

    public void Draw(SKCanvas canvas, float opacity)
    {
        var offset = _shadow.Offset * _size;
        _paint.ColorF = _shadow.Color.WithAlpha(_shadow.Color.A * opacity).ToSkia();
        // Offsets count upward while the canvas counts downward, hence the minus.
        canvas.Translate(offset.X, -offset.Y);
        canvas.DrawPath(_shape, _paint);
        canvas.Translate(-offset.X, offset.Y);
    }

    public void Dispose()
    {
        _shape.Dispose();
        _paint.Dispose();
        _blur.Dispose();
    }
}
