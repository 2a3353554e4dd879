using Engine.Drawing;
using SkiaSharp;

/// <summary>Pictures of a motion side by side, to be looked at by people.</summary>
public sealed class Strip(int columns, SKRectI part)
{
    private readonly List<SKImage> _pictures = [];

    /// <summary>Adds what one sees now.</summary>
    public void Add() => _pictures.Add(Snapshot.Take().Subset(part));

    /// <summary>Saves the strip beside the test program.</summary>
    public void Save(string name)
    {
        var rows = (_pictures.Count + columns - 1) / columns;
        using var surface = SKSurface.Create(new SKImageInfo(columns * (part.Width + 4), rows * (part.Height + 4)));
        surface.Canvas.Clear(SKColors.White);
        for (var i = 0; i < _pictures.Count; i++)
        {
            var (x, y) = (i % columns * (part.Width + 4), i / columns * (part.Height + 4));
            surface.Canvas.DrawImage(_pictures[i], x, y, SKSamplingOptions.Default);
            _pictures[i].Dispose();
        }

        using var image = surface.Snapshot();
        using var data = image.Encode(SKEncodedImageFormat.Png, 100);
        using var file = File.Create(Path.Combine(AppContext.BaseDirectory, name));
        data.SaveTo(file);
    }
}
