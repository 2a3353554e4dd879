using SkiaSharp;

namespace Engine.Drawing;

/// <summary>What becomes of a picture's colours, beyond a tint. Few things have one, since it costs a surface of its own.</summary>
public sealed class Material
{
    private Material(SKPaint paint) => Paint = paint;

    /// <summary>Brightens what lies behind, as light does.</summary>
    public static Material Light { get; } = new(new SKPaint { BlendMode = SKBlendMode.Plus });

    /// <summary>Takes most of the colours away, as from something that sleeps.</summary>
    public static Material Grey { get; } = new(new SKPaint
    {
        ColorFilter = SKColorFilter.CreateColorMatrix(
        [
            0.51f, 0.41f, 0.08f, 0, 0,
            0.21f, 0.71f, 0.08f, 0, 0,
            0.21f, 0.41f, 0.38f, 0, 0,
            0, 0, 0, 1, 0,
        ]),
    });

    internal SKPaint Paint { get; }

    /// <summary>The material with this name, for content.</summary>
    public static Material Parse(string name) => name switch
    {
        nameof(Light) => Light,
        nameof(Grey) => Grey,
        _ => throw new FormatException($"'{name}' is none of {nameof(Light)}, {nameof(Grey)}"),
    };
}
