using SkiaSharp;

namespace Engine.Drawing;

/// <summary>Some pages and what is on them. They are given up together.</summary>
internal sealed class BitmapSet(GRRecordingContext? context) : IDisposable
{
    private const int PageSize = 2048;

    private readonly Dictionary<(Picture Picture, SKSizeI Size), PictureBitmap> _bitmaps = [];
    private readonly Dictionary<Picture, PictureBitmap> _latest = [];
    private readonly List<BitmapPage> _pages = [];

    /// <summary>How many pages it takes.</summary>
    public int PageCount => _pages.Count;

    public bool TryFind(Picture picture, SKSizeI size, out PictureBitmap bitmap) =>
        _bitmaps.TryGetValue((picture, size), out bitmap);

    /// <summary>The bitmap of any size that was made last for the picture.</summary>
    public bool TryFindLatest(Picture picture, out PictureBitmap bitmap) => _latest.TryGetValue(picture, out bitmap);

    public PictureBitmap Draw(Picture picture, SKSizeI size)
    {
        var bitmap = Reserve(size, RimOf(picture));
        bitmap.Page.Draw(picture, bitmap.Area, RimOf(picture));
        return Keep(picture, bitmap);
    }

    public PictureBitmap TakeOver(Picture picture, PictureBitmap old)
    {
        var rim = RimOf(picture);
        var bitmap = Reserve(old.Area.Size, rim);
        bitmap.Page.Copy(old.Page.Image, Widen(old.Area, rim), Widen(bitmap.Area, rim));
        return Keep(picture, bitmap);
    }

    public void Dispose()
    {
        foreach (var page in _pages)
        {
            page.Dispose();
        }
    }

    // Drawn between whole pixels, the edge of a piece takes in some of what lies beyond it.
    private static int RimOf(Picture picture) => picture.IsPiece ? 1 : 0;

    private static SKRectI Widen(SKRectI area, int by) => SKRectI.Inflate(area, by, by);

    private PictureBitmap Keep(Picture picture, PictureBitmap bitmap)
    {
        _latest[picture] = bitmap;
        return _bitmaps[(picture, bitmap.Area.Size)] = bitmap;
    }

    private PictureBitmap Reserve(SKSizeI size, int rim)
    {
        var (width, height) = (size.Width + (2 * rim), size.Height + (2 * rim));
        for (var i = _pages.Count - 1; i >= 0; i--)
        {
            if (_pages[i].TryReserve(width, height, out var found))
            {
                return new PictureBitmap(_pages[i], Widen(found, -rim));
            }
        }

        var isLarge = width > PageSize / 2 || height > PageSize / 2;
        var page = isLarge ? new BitmapPage(context, width, height) : new BitmapPage(context, PageSize, PageSize);
        _pages.Add(page);
        page.TryReserve(width, height, out var area);
        return new PictureBitmap(page, Widen(area, -rim));
    }
}
