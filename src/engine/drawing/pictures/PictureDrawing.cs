using SkiaSharp;

namespace Engine.Drawing;

/// <summary>
/// What a file shows: a rectangle in the coordinates of its author, y downward, and how to draw it from its upper left
/// corner.
/// </summary>
internal sealed record PictureDrawing(SKRect Frame, Action<SKCanvas> Draw)
{
    /// <summary>The same, made of one pixel for each unit. That is less sharp, but drawn far faster than shapes.</summary>
    public PictureDrawing InPixels()
    {
        var pixels = new Lazy<SKImage>(() =>
        {
            using var surface = SKSurface.Create(new SKImageInfo((int)MathF.Ceiling(Frame.Width), (int)MathF.Ceiling(Frame.Height)));
            Draw(surface.Canvas);
            return surface.Snapshot();
        });
        return this with { Draw = canvas => canvas.DrawImage(pixels.Value, 0, 0, new SKSamplingOptions(SKFilterMode.Linear)) };
    }
}
