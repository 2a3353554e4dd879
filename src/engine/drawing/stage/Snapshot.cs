using SkiaSharp;

namespace Engine.Drawing;

/// <summary>Pictures of the stage that need no window.</summary>
public static class Snapshot
{
    /// <summary>Draws the stage as it is now, with as many pixels as the screen has.</summary>
    public static SKImage Take()
    {
        using var surface = SKSurface.Create(new SKImageInfo((int)Screen.Size.X, (int)Screen.Size.Y));
        Stage.Current.Draw(surface.Canvas);
        return surface.Snapshot();
    }

    /// <summary>Saves a picture of the stage as a PNG file.</summary>
    public static void Save(string path)
    {
        using var image = Take();
        using var data = image.Encode(SKEncodedImageFormat.Png, 100);
        using var file = File.Create(path);
        data.SaveTo(file);
    }
}
