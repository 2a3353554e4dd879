using Driver;
using Engine.Drawing;
using SkiaSharp;

/// <summary>A motion as pictures side by side, four frames apart.</summary>
internal static class Strip
{
    private const int Columns = 5;
    private const int Gap = 4;

    /// <summary>Lets the game go on and saves what happens in a part of the screen.</summary>
    public static void Save(HeadlessHost game, string path, SKRectI part, int pictures)
    {
        var rows = (pictures + Columns - 1) / Columns;
        using var surface = SKSurface.Create(new SKImageInfo(Columns * (part.Width + Gap), rows * (part.Height + Gap)));
        surface.Canvas.Clear(SKColors.White);
        for (var i = 0; i < pictures; i++)
        {
            using var screen = Snapshot.Take();
            using var picture = screen.Subset(part);
            var (x, y) = (i % Columns * (part.Width + Gap), i / Columns * (part.Height + Gap));
            surface.Canvas.DrawImage(picture, x, y, SKSamplingOptions.Default);
            game.Frames(4);
        }

        using var strip = surface.Snapshot();
        using var data = strip.Encode(SKEncodedImageFormat.Png, 100);
        using var file = File.Create(path);
        data.SaveTo(file);
    }
}
