using System.Numerics;
using Engine.Drawing;
using Engine.Text;
using SkiaSharp;

/// <summary>A sheet of paper for labels, in canvas units, with the origin at its lower left corner.</summary>
public sealed class TextPicture : IDisposable
{
    private readonly SKSurface _surface;
    private readonly Painter _painter;
    private readonly int _height;

    public TextPicture(int width, int height, string paper = "FFF9E8")
    {
        _height = height;
        _surface = SKSurface.Create(new SKImageInfo(width, height, SKColorType.Rgba8888));
        _surface.Canvas.Clear(SKColor.Parse(paper));
        _painter = new Painter { Canvas = _surface.Canvas };
    }

    /// <summary>A label in a rectangle given by its middle.</summary>
    public static Label NewLabel(float x, float y, float width, float height, string text)
    {
        var item = SceneObject.ForCanvas(text);
        item.Rect.AnchoredPosition = new Vector2(x, y);
        item.Rect.SizeDelta = new Vector2(width, height);
        var label = item.Add<Label>();
        label.Text = text;
        LoadedScenes.Current.Active.Add(item);
        return label;
    }

    public void Fill(float x, float y, float width, float height, string color)
    {
        using var paint = new SKPaint { IsAntialias = true, Color = SKColor.Parse(color) };
        _surface.Canvas.DrawRoundRect(x - (width / 2), _height - y - (height / 2), width, height, 18, 18, paint);
    }

    public void Draw(Label label)
    {
        var canvas = _surface.Canvas;
        var place = label.SceneObject.Rect.AnchoredPosition;
        canvas.Save();
        canvas.Translate(place.X, _height - place.Y);
        canvas.Scale(1, -1);
        label.Draw(_painter);
        canvas.Restore();
    }

    /// <summary>The rectangle of everything that is not paper: left, top, right, bottom; empty for a blank sheet.</summary>
    public SKRectI Ink()
    {
        using var picture = _surface.Snapshot();
        using var pixels = SKBitmap.FromImage(picture);
        var paper = pixels.GetPixel(0, 0);
        var ink = SKRectI.Empty;
        for (var y = 0; y < pixels.Height; y++)
        {
            for (var x = 0; x < pixels.Width; x++)
            {
                if (pixels.GetPixel(x, y) != paper)
                {
                    var dot = SKRectI.Create(x, y, 1, 1);
                    ink = ink.IsEmpty ? dot : SKRectI.Union(ink, dot);
                }
            }
        }

        return ink;
    }

    public void Dispose() => _surface.Dispose();
}
