using SkiaSharp;

namespace Engine.Drawing;

/// <summary>What becomes of a picture's colours, beyond a tint. Few things have one, since it costs a surface of its own.</summary>
public sealed class Material
{
    private Material(SKPaint paint) => Paint = paint;

    /// <summary>Brightens what lies behind, as light does.</summary>
    public static Material Light { get; } = new(new SKPaint { BlendMode = SKBlendMode.Plus });

    /// <summary>Takes the colours away, as from something that sleeps.</summary>
    public static Material Grey { get; } = new(new SKPaint
    {
        ColorFilter = SKColorFilter.CreateColorMatrix(
        [
            0.3f, 0.59f, 0.11f, 0, 0,
            0.3f, 0.59f, 0.11f, 0, 0,
            0.3f, 0.59f, 0.11f, 0, 0,
            0, 0, 0, 1, 0,
        ]),
    });

    internal SKPaint Paint { get; }
}
