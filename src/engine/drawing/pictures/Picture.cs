using System.Numerics;
using SkiaSharp;

namespace Engine.Drawing;

/// <summary>
/// A picture of the content folder. It is drawn from shapes, so it has no pixels of its own; bitmaps are made for the
/// size at which it is shown.
/// </summary>
public sealed class Picture
{
    /// <summary>The picture's address.</summary>
    public string Name { get; init; } = "";

    /// <summary>Width and height in picture units.</summary>
    public Vector2 Size { get; init; }

    /// <summary>The point, from (0, 0) lower left to (1, 1) upper right, that a sprite puts at its position.</summary>
    public Vector2 Pivot { get; init; } = new(0.5f);

    /// <summary>Width of the rim that keeps its size when the picture is stretched.</summary>
    public Insets Border { get; init; }

    /// <summary>The picture is stretched only in width; its rim grows and shrinks with the height.</summary>
    public bool StretchesOnlyInWidth { get; init; }

    /// <summary>Draws the picture in its own units, from the upper left corner, y downward.</summary>
    public Action<SKCanvas> Draw { get; init; } = static _ => { };

    /// <summary>It is one piece of a larger picture: neighbours meet without a gap and without covering each other.</summary>
    internal bool IsPiece { get; init; }

    /// <summary>How many pixels around its bitmap take in what lies beyond its edges.</summary>
    internal int Rim => IsPiece ? 1 : 0;

    /// <summary>The rectangle around a pivot at (0, 0), y upward.</summary>
    public Scenes.Bounds Rect => Scenes.Bounds.FromCorner(-Pivot * Size, Size);

    /// <inheritdoc/>
    public override string ToString() => Name;

    /// <summary>Whether something can be seen at a point, measured from the pivot, y upward. Shadows don't count.</summary>
    public bool IsPaintedAt(Vector2 point)
    {
        var corner = new Vector2(Rect.Min.X, Rect.Max.Y);
        using var pixel = new SKBitmap(1, 1);
        using var canvas = new SKCanvas(pixel);
        canvas.Translate(corner.X - point.X + 0.5f, point.Y - corner.Y + 0.5f);
        Draw(canvas);
        return pixel.GetPixel(0, 0).Alpha > byte.MaxValue / 2;
    }

    /// <summary>
    /// Draws the picture in so many pixels, and its rim around them. Any thread may do this: processors draw shapes with finer
    /// edges than most GPUs, and the same everywhere.
    /// </summary>
    internal SKImage ToImage(SKSizeI size)
    {
        using var surface = SKSurface.Create(new SKImageInfo(size.Width + (2 * Rim), size.Height + (2 * Rim)));
        surface.Canvas.Translate(Rim, Rim);
        surface.Canvas.Scale(size.Width / Size.X, size.Height / Size.Y);
        Draw(surface.Canvas);
        return surface.Snapshot();
    }
}

/// <summary>Four distances from the edges of a rectangle.</summary>
public readonly record struct Insets(float Left, float Top, float Right, float Bottom)
{
    /// <summary>The same distance from all four edges.</summary>
    public static implicit operator Insets(float all) => new(all, all, all, all);
}
