using System.Numerics;
using Engine.Drawing;
using Engine.Text;
using SkiaSharp;

/// <summary>A sheet of paper for labels, in canvas units, with the origin at its lower left corner.</summary>
public sealed class TextPicture : IDisposable
{
    private readonly SKSurface _surface;
    private readonly Painter _painter = new(context: null);

    public TextPicture(int width, int height)
    {
        _surface = SKSurface.Create(new SKImageInfo(width, height, SKColorType.Rgba8888));
        _surface.Canvas.Clear(SKColors.DarkBlue);
        _painter.WorldToPixels = new Matrix3x2(1, 0, 0, -1, 0, height);
        _painter.Begin(_surface.Canvas, new Vector2(width, height));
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

    public void Draw(Label label)
    {
        _painter.Enter(null, Matrix3x2.CreateTranslation(label.SceneObject.Rect.AnchoredPosition));
        label.Draw(_painter);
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

    public void Dispose()
    {
        _painter.Dispose();
        _surface.Dispose();
    }
}
