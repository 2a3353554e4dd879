using SkiaSharp;

namespace Engine.Drawing;

/// <summary>
/// Turns pictures into bitmaps of the size at which they are shown, and keeps them for one kind of surface. In a window,
/// a picture whose size changes all the time is shown with the bitmap that is there, and drawn anew when it has settled.
/// </summary>
internal sealed class PictureBitmaps(GRRecordingContext? context) : IDisposable
{
    private const int LargestSide = 4096;
    private const int FramesToSettle = 8;
    private const int FewestPages = 4;

    // Everything that is shown moves to a new set at once, so a set that lasts longer is large enough.
    private const int FramesOfSmallSet = 2;

    // A frame redraws pictures until it has drawn this many pixels; the others wait for the next frames.
    private const int PixelsPerFrame = 60_000;

    private readonly Dictionary<(Picture Picture, SKSizeI Size), (long First, long Last)> _wanted = [];
    private BitmapSet _current = new(context);
    private BitmapSet _previous = new(context);
    private int _pagesPerSet = FewestPages;
    private long _frame;
    private long _lastTurn;
    private int _redrawnPixels;

    /// <summary>How many pages are kept.</summary>
    public int PageCount => _current.PageCount + _previous.PageCount;

    public void BeginFrame()
    {
        _frame++;
        _redrawnPixels = 0;
        if (_wanted.Count > 2000)
        {
            _wanted.Clear();
        }

        if (_current.PageCount > _pagesPerSet)
        {
            Turn();
        }
    }

    /// <summary>The picture in as many pixels, or in about as many while its size changes.</summary>
    public PictureBitmap Get(Picture picture, float width, float height)
    {
        var size = new SKSizeI(Pixels(width), Pixels(height));
        if (_current.TryFind(picture, size, out var bitmap))
        {
            return bitmap;
        }

        if (_previous.TryFind(picture, size, out bitmap))
        {
            return _current.TakeOver(picture, bitmap);
        }

        if (context is not null && FindLatest(picture, out bitmap))
        {
            var isTooSmall = bitmap.Area.Width * 1.25f < size.Width || bitmap.Area.Height * 1.25f < size.Height;
            var hasSettled = HasSettled(picture, size);
            if (!(isTooSmall || hasSettled) || _redrawnPixels > PixelsPerFrame)
            {
                return bitmap;
            }

            // While it grows, one bitmap serves the whole way instead of one for each step.
            size = hasSettled ? size : new SKSizeI(Pixels(size.Width * 1.5f), Pixels(size.Height * 1.5f));
            _redrawnPixels += size.Width * size.Height;
        }

        return _current.Draw(picture, size);
    }

    public void Dispose()
    {
        _current.Dispose();
        _previous.Dispose();
    }

    private static int Pixels(float length) => Math.Clamp((int)MathF.Ceiling(length - 0.01f), 1, LargestSide);

    private bool FindLatest(Picture picture, out PictureBitmap bitmap) =>
        _current.TryFindLatest(picture, out bitmap) || _previous.TryFindLatest(picture, out bitmap);

    private bool HasSettled(Picture picture, SKSizeI size)
    {
        var isNew = !_wanted.TryGetValue((picture, size), out var wanted) || wanted.Last < _frame - 1;
        var first = isNew ? _frame : wanted.First;
        _wanted[(picture, size)] = (first, _frame);
        return _frame - first >= FramesToSettle;
    }

    // A full set becomes the previous one. What is still shown moves on to the next; the rest is given up when that is
    // full too. A screen that fills a set by itself gets larger ones, until they are no longer needed.
    private void Turn()
    {
        var isTooSmall = _frame - _lastTurn <= FramesOfSmallSet;
        _pagesPerSet = isTooSmall ? _pagesPerSet * 2 : Math.Max(FewestPages, _pagesPerSet / 2);

        _lastTurn = _frame;
        _previous.Dispose();
        _previous = _current;
        _current = new BitmapSet(context);
    }
}
