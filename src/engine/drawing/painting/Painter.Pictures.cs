using System.Numerics;
using Engine.Scenes;
using SkiaSharp;

namespace Engine.Drawing;

public sealed partial class Painter
{
    private static readonly SKSamplingOptions s_smooth = new(SKFilterMode.Linear);
    private static readonly SKSamplingOptions s_exact = new(SKFilterMode.Nearest);

    // Nobody notices when a picture that fades in comes a moment later, but everybody when the game stops for it.
    private const byte HardlySeen = 60;

    private readonly PictureBitmaps _bitmaps;
    private readonly bool _isOnGpu;
    private readonly bool _isInWindow;
    private readonly SpriteBatch _batch = new();
    private readonly SKPaint _paint = new();
    private readonly TintFilters _tints = new();
    private SKColor _tint;

    /// <summary>
    /// Draws a picture into a rectangle, stretched as its borders say. The rim keeps its size, or takes
    /// <paramref name="rimScale"/> times that.
    /// </summary>
    public void Draw(Picture picture, Bounds area, Color tint, float rimScale = 1)
    {
        if (!Sees(area, tint))
        {
            PrepareIfNear(picture, area);
        }
        else if (picture.Border == default)
        {
            DrawWhole(picture, area);
        }
        else
        {
            DrawSliced(picture, area, picture.StretchesOnlyInWidth ? area.Size.Y / picture.Size.Y : rimScale);
        }
    }

    /// <summary>
    /// Draws a picture without a border. False when it must be drawn in another way for now, because its bitmap is still
    /// being made.
    /// </summary>
    internal bool TryDraw(Picture picture, Bounds area, Color tint)
    {
        if (!Sees(area, tint))
        {
            return true;
        }

        if (!Prepare(picture, SizeInPixels(area)))
        {
            return _bitmaps.MayHaveGaps;
        }

        DrawWhole(picture, area);
        return true;
    }

    /// <summary>Makes ready what will be drawn in one of the next frames.</summary>
    internal void Prepare(Picture picture, Bounds area) => Prepare(picture, SizeInPixels(area));

    /// <summary>Whether a picture is ready. If not, it will be in one of the next frames, as long as somebody asks in each.</summary>
    internal bool Prepare(Picture picture, Vector2 pixels) => _bitmaps.Prepare(picture, pixels.X, pixels.Y);

    // The map may move on in the next frame, and what comes into sight then must not stop it.
    private void PrepareIfNear(Picture picture, Bounds area)
    {
        var margin = _visiblePixels.Size / 3;
        var near = new Bounds(_visiblePixels.Min - margin, _visiblePixels.Max + margin);
        if (!_isOnCanvas && _tint.Alpha > 0 && near.Overlaps(area.Transform(_toPixels)))
        {
            Prepare(picture, area);
        }
    }

    private bool Sees(Bounds area, Color tint)
    {
        var opacity = MathF.Min(1, tint.A * Opacity);
        _tint = (SKColor)tint.WithAlpha(opacity).ToSkia();
        return opacity > 0 && area.Size.X > 0 && area.Size.Y > 0 && area.Transform(_toPixels).Overlaps(_visiblePixels);
    }

    private Vector2 SizeInPixels(Bounds area) => area.Size * new Vector2(XAxis(_toPixels).Length(), YAxis(_toPixels).Length());

    private void DrawWhole(Picture picture, Bounds area)
    {
        var (width, height) = (SizeInPixels(area).X, SizeInPixels(area).Y);
        if (_bitmaps.Get(picture, width, height, canWait: _tint.Alpha < HardlySeen) is not { } bitmap)
        {
            return;
        }

        var source = (SKRect)bitmap.Area;
        var grid = Grid;
        var target = grid.Place(area);
        var fits = grid.IsPixels && MathF.Abs(source.Width - width) < 1 && MathF.Abs(source.Height - height) < 1;
        var isWhole = grid.IsPixels && (grid.IsWhole || IsAtRest || picture.IsPiece);
        if (isWhole && (fits || picture.IsPiece))
        {
            target = PixelGrid.Round(target);
        }

        if (fits)
        {
            // Pixel for pixel: sharp, and without a graphics card much faster than stretching.
            (source.Size, target.Size) = picture.IsPiece ? (target.Size, target.Size) : (source.Size, source.Size);
        }

        Put(bitmap.Page, source, target, grid, isExact: isWhole && fits);
    }

    private void DrawSliced(Picture picture, Bounds area, float rimScale)
    {
        var border = picture.Border;
        var isRow = picture.StretchesOnlyInWidth;
        var rim = MathF.Min(rimScale, area.Size.X / (border.Left + border.Right));
        rim = isRow ? rim : MathF.Min(rim, area.Size.Y / (border.Top + border.Bottom));

        if (_bitmaps.Get(picture, picture.Size.X * rim * PixelsPerUnit, picture.Size.Y * rim * PixelsPerUnit) is not { } bitmap)
        {
            return;
        }

        var grid = Grid;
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
                var target = grid.Place(new Bounds(
                    new Vector2(toX[column], toY[row + 1]), new Vector2(toX[column + 1], toY[row])));
                target = grid.IsWhole ? PixelGrid.Round(target) : target;
                if (target.Width > 0 && target.Height > 0)
                {
                    Put(bitmap.Page, new SKRect(left, top, right, bottom), target, grid, isExact: false);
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

    // Upright pictures are placed in pixels. Turned ones need the matrix, and without a GPU mirrored ones, too. On the map,
    // only a window has frames in which something can lie between whole pixels on its way.
    private PixelGrid Grid
    {
        get
        {
            var isStraight = IsUpright(_toPixels) || (_isOnGpu && _toPixels is { M12: 0, M21: 0 });
            return new PixelGrid(
                isStraight ? _toPixels : Matrix3x2.CreateScale(1, -1), isStraight, isStraight && (_isOnCanvas || !_isInWindow));
        }
    }

    // Without a GPU, copying pixels is far faster than filling triangles with them.
    private void Put(BitmapPage page, SKRect source, SKRect target, in PixelGrid grid, bool isExact)
    {
        // A rectangle of pixels has no direction: what is mirrored is read backwards.
        if (_toPixels.M11 < 0 && grid.IsPixels)
        {
            (source.Left, source.Right) = (source.Right, source.Left);
        }

        if (_toPixels.M22 > 0 && grid.IsPixels)
        {
            (source.Top, source.Bottom) = (source.Bottom, source.Top);
        }

        var matrix = grid.IsPixels ? Matrix3x2.Identity : Matrix3x2.CreateScale(1, -1) * _toPixels;
        if (_isOnGpu)
        {
            if (!_batch.Takes(page, isExact))
            {
                DrawBatch();
            }

            _batch.Add(page, isExact, source, target, matrix, _tint);
            return;
        }

        SetSkiaMatrix(matrix);
        _paint.Color = SKColors.White.WithAlpha(_tint.Alpha);
        _paint.ColorFilter = _tints.Get(_tint);
        if (isExact && source.Size == target.Size)
        {
            // A whole picture is copied faster than a part of one, even if most of it is clipped off.
            _canvas.Save();
            _canvas.ClipRect(target);
            _canvas.DrawImage(page.Image, target.Left - source.Left, target.Top - source.Top, s_exact, _paint);
            _canvas.Restore();
            return;
        }

        _canvas.DrawImage(page.Image, source, target, isExact ? s_exact : s_smooth, _paint);
    }

    private void DrawBatch()
    {
        if (!_batch.IsEmpty)
        {
            SetSkiaMatrix(Matrix3x2.Identity);
            _batch.Draw(_canvas);
        }
    }
}
