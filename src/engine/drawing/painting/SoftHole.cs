using System.Numerics;
using SkiaSharp;

namespace Engine.Drawing;

/// <summary>The colours around a hole with a soft edge; made anew only when the hole changes.</summary>
internal sealed class SoftHole : IDisposable
{
    private (Color Color, Vector2 Center, float Radius, float Softness) _made;
    private SKShader? _shader;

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
        var outside = color.ToSkia();
        var reach = radius + softness;
        return reach <= 0
            ? SKShader.CreateColor((SKColor)outside)
            : SKShader.CreateRadialGradient(
                new SKPoint(center.X, center.Y),
                reach,
                [color.WithAlpha(0).ToSkia(), outside],
                SKColorSpace.CreateSrgb(),
                [radius / reach, 1],
                SKShaderTileMode.Clamp);
    }
}
