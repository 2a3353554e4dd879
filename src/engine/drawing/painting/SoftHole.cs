/*
 * Builds a radial gradient that is transparent up to a radius, rises to the full colour across the
 * softness and keeps that colour beyond. GetShader remembers its last arguments and shader, and
 * calls Make only when an argument differs. Make picks a plain colour, an exact gradient or a
 * small stretched bitmap.
 */
using System.Numerics;
using SkiaSharp;

namespace Engine.Drawing;

/// <summary>The colours around a hole with a soft edge; made anew only when the hole changes.</summary>
internal sealed class SoftHole : IDisposable
{
    private (Color Color, Vector2 Center, float Radius, float Softness) _made;
    private SKShader? _shader;

    /// <summary>
    /// The shader stays owned here: the next change or Dispose ends it, so fetch it anew for each
    /// use.
    /// </summary>
    public SKShader GetShader(Color color, Vector2 center, float radius, float softness)
    {
        if (_shader is null || _made != (color, center, radius, softness))
        {
            _made = (color, center, radius, softness);
            _shader?.Dispose();
            _shader = Make(color, center, MathF.Max(0, radius), MathF.Max(0, softness));
        }

        return _shader;
    }

    public void Dispose() => _shader?.Dispose();

    private static SKShader Make(Color color, Vector2 center, float radius, float softness)
    {
        var reach = radius + softness;
        // Radius 30 with softness 70 gives reach 100 and start 0.3, a ramp wide enough to stretch;
        // narrower ramps are reckoned exactly.
        return reach <= 0 ? SKShader.CreateColor((SKColor)color.ToSkia())
            : softness > radius ? MakeBlurred(color, center, radius / reach, reach)
            : MakeExact(color, center, radius / reach, reach);
    }

    private static SKShader MakeExact(Color color, Vector2 center, float start, float reach) => SKShader.CreateRadialGradient(
        new SKPoint(center.X, center.Y),
        reach,
        [color.WithAlpha(0).ToSkia(), color.ToSkia()],
        SKColorSpace.CreateSrgb(),
        [start, 1],
        SKShaderTileMode.Clamp);

    // Without a graphics card, stretching some pixels is five times as fast as reckoning each. Here nobody sees a difference.
    private static SKShader MakeBlurred(Color color, Vector2 center, float start, float reach)
    {
        const int size = 128;
        using var surface = SKSurface.Create(new SKImageInfo(size, size));
        using var paint = new SKPaint { Shader = MakeExact(color, new Vector2(size / 2f), start, size / 2f) };
        surface.Canvas.DrawPaint(paint);
        paint.Shader.Dispose();
        using var image = surface.Snapshot();
        // The bitmap spans the whole diameter: reach 256 gives scale 4, and the shift puts its
        // middle on the center.
        var scale = 2 * reach / size;
        return image.ToShader(
            SKShaderTileMode.Clamp,
            SKShaderTileMode.Clamp,
            new SKSamplingOptions(SKFilterMode.Linear),
            SKMatrix.CreateScaleTranslation(scale, scale, center.X - reach, center.Y - reach));
    }
}
