using Driver;
using Engine.Drawing;
using SkiaSharp;

/// <summary>A motion as pictures side by side.</summary>
internal static class Strip
{
    private const int Columns = 5;
    private const int Gap = 4;

    /// <summary>Lets the game go on and saves what happens in a part of the screen.</summary>
    /// <param name="game">What plays.</param>
    /// <param name="path">Where the strip goes.</param>
    /// <param name="part">What is seen.</param>
    /// <param name="pictures">How many.</param>
    /// <param name="frames">From one to the next.</param>
    /// <param name="scale">Their size, compared to the screen's.</param>
    public static void Save(HeadlessHost game, string path, SKRectI part, int pictures, int frames = 4, float scale = 1)
    {
        var rows = (pictures + Columns - 1) / Columns;
        var (width, height) = ((int)(part.Width * scale), (int)(part.Height * scale));
        using var surface = SKSurface.Create(new SKImageInfo(Columns * (width + Gap), rows * (height + Gap)));
        surface.Canvas.Clear(SKColors.White);
        for (var i = 0; i < pictures; i++)
        {
            using var screen = Snapshot.Take();
            using var picture = screen.Subset(part);
            var place = SKRect.Create(i % Columns * (width + Gap), i / Columns * (height + Gap), width, height);
            surface.Canvas.DrawImage(picture, place, new SKSamplingOptions(SKFilterMode.Linear, SKMipmapMode.Linear));
            game.Frames(frames);
        }

        using var strip = surface.Snapshot();
        using var data = strip.Encode(SKEncodedImageFormat.Png, 100);
        using var file = File.Create(path);
        data.SaveTo(file);
    }
}
