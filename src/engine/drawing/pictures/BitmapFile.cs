using SkiaSharp;

namespace Engine.Drawing;

/// <summary>Reads pictures that are made of pixels; one pixel is one unit.</summary>
internal static class BitmapFile
{
    private static readonly SKSamplingOptions s_smooth = new(SKFilterMode.Linear, SKMipmapMode.Linear);

    public static PictureDrawing Read(string path)
    {
        var image = SKImage.FromEncodedData(path) ?? throw new FormatException($"{path} has no pixels.");
        return new PictureDrawing(
            SKRect.Create(image.Width, image.Height),
            canvas => canvas.DrawImage(image, 0, 0, s_smooth));
    }
}
