using System.Numerics;
using Engine.Scenes;
using SkiaSharp;

namespace Engine.Drawing;

public sealed partial class Painter
{
    private static readonly SKSamplingOptions s_smooth = new(SKFilterMode.Linear);
    private static readonly SKSamplingOptions s_exact = new(SKFilterMode.Nearest);

    private readonly PictureBitmaps _bitmaps;
    private readonly bool _isOnGpu;
    private readonly SKPaint _paint = new();
    private readonly TintFilters _tints = new();

    /// <summary>
    /// Draws a picture into a rectangle, stretched as its borders say. The rim keeps its size, or takes
    /// <paramref name="rimScale"/> times that.
    /// </summary>
    public void Draw(Picture picture, Bounds area, Color tint, float rimScale = 1)
    {
        var opacity = tint.A * Opacity;
        if (opacity <= 0 || area.Size.X <= 0 || area.Size.Y <= 0 || !area.Transform(_toPixels).Overlaps(_visiblePixels))
        {
            return;
        }

        _paint.ColorF = new SKColorF(1, 1, 1, MathF.Min(1, opacity));
        _paint.ColorFilter = _tints.Get(tint);
        if (picture.Border == default)
        {
            DrawWhole(picture, area);
        }
        else
        {
            DrawSliced(picture, area, picture.StretchesOnlyInWidth ? area.Size.Y / picture.Size.Y : rimScale);
        }
    }

    private void DrawWhole(Picture picture, Bounds area)
    {
        var width = area.Size.X * XAxis(_toPixels).Length();
        var height = area.Size.Y * YAxis(_toPixels).Length();
        var bitmap = _bitmaps.Get(picture, width, height);
        var source = (SKRect)bitmap.Area;
        var grid = EnterGrid();
        var target = grid.Place(area);
        var fits = grid.IsPixels && MathF.Abs(source.Width - width) < 1 && MathF.Abs(source.Height - height) < 1;
        if (fits)
        {
            // Pixel for pixel: sharp, and without a graphics card ten times as fast as stretching.
            target = grid.Round(target);
            (source.Size, target.Size) = picture.IsPiece ? (target.Size, target.Size) : (source.Size, source.Size);
        }

        _canvas.DrawImage(bitmap.Page.Image, source, target, fits && grid.IsWhole ? s_exact : s_smooth, _paint);
    }

    private void DrawSliced(Picture picture, Bounds area, float rimScale)
    {
        var border = picture.Border;
        var isRow = picture.StretchesOnlyInWidth;
        var rim = MathF.Min(rimScale, area.Size.X / (border.Left + border.Right));
        rim = isRow ? rim : MathF.Min(rim, area.Size.Y / (border.Top + border.Bottom));

        var bitmap = _bitmaps.Get(picture, picture.Size.X * rim * PixelsPerUnit, picture.Size.Y * rim * PixelsPerUnit);
        var page = bitmap.Page.Image;
        var grid = EnterGrid();
        var (width, height) = (picture.Size.X, picture.Size.Y);
        Span<float> fromX = [0, border.Left, width - border.Right, width];
        Span<float> toX = [area.Min.X, area.Min.X + (border.Left * rim), area.Max.X - (border.Right * rim), area.Max.X];
        Span<float> fromY = isRow ? [0, height] : [0, border.Top, height - border.Bottom, height];
        Span<float> toY = isRow
            ? [area.Max.Y, area.Min.Y]
            : [area.Max.Y, area.Max.Y - (border.Top * rim), area.Min.Y + (border.Bottom * rim), area.Min.Y];

        InPixels(fromX, bitmap.Area.Left, bitmap.Area.Width / width);
        InPixels(fromY, bitmap.Area.Top, bitmap.Area.Height / height);
        for (var row = 0; row < fromY.Length - 1; row++)
        {
            var (top, bottom) = isRow || row != 1 ? (fromY[row], fromY[row + 1]) : Inner(fromY[1], fromY[2]);
            for (var column = 0; column < 3; column++)
            {
                var (left, right) = column != 1 ? (fromX[column], fromX[column + 1]) : Inner(fromX[1], fromX[2]);
                var target = grid.Round(grid.Place(new Bounds(
                    new Vector2(toX[column], toY[row + 1]), new Vector2(toX[column + 1], toY[row]))));
                if (target.Width > 0 && target.Height > 0)
                {
                    _canvas.DrawImage(page, new SKRect(left, top, right, bottom), target, s_smooth, _paint);
                }
            }
        }
    }

    private static void InPixels(Span<float> places, float start, float scale)
    {
        foreach (ref var place in places)
        {
            place = start + (place * scale);
        }
    }

    // From the middle of the first pixel to that of the last: stretched from edge to edge, the rim would bleed in.
    private static (float From, float To) Inner(float from, float to)
    {
        var inset = MathF.Min(0.5f, (to - from) * 0.49f);
        return (from + inset, to - inset);
    }

    // Upright pictures are placed in pixels, with Skia's matrix at rest. Turned or mirrored ones need the matrix.
    private PixelGrid EnterGrid()
    {
        var isUpright = IsUpright(_toPixels);
        SetSkiaMatrix(isUpright ? Matrix3x2.Identity : Matrix3x2.CreateScale(1, -1) * _toPixels);
        return new PixelGrid(isUpright ? _toPixels : Matrix3x2.CreateScale(1, -1), isUpright, isUpright && (_isOnCanvas || !_isOnGpu));
    }
}
