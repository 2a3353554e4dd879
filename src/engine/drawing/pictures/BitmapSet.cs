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
        var bitmap = Reserve(size);
        bitmap.Page.Draw(picture, bitmap.Area);
        return Keep(picture, bitmap);
    }

    public PictureBitmap TakeOver(Picture picture, PictureBitmap old)
    {
        var bitmap = Reserve(old.Area.Size);
        bitmap.Page.Copy(old.Page.Image, old.Area, bitmap.Area);
        return Keep(picture, bitmap);
    }

    public void Dispose()
    {
        foreach (var page in _pages)
        {
            page.Dispose();
        }
    }

    private PictureBitmap Keep(Picture picture, PictureBitmap bitmap)
    {
        _latest[picture] = bitmap;
        return _bitmaps[(picture, bitmap.Area.Size)] = bitmap;
    }

    private PictureBitmap Reserve(SKSizeI size)
    {
        for (var i = _pages.Count - 1; i >= 0; i--)
        {
            if (_pages[i].TryReserve(size.Width, size.Height, out var found))
            {
                return new PictureBitmap(_pages[i], found);
            }
        }

        var isLarge = size.Width > PageSize / 2 || size.Height > PageSize / 2;
        var page = isLarge
            ? new BitmapPage(context, size.Width, size.Height)
            : new BitmapPage(context, PageSize, PageSize);
        _pages.Add(page);
        page.TryReserve(size.Width, size.Height, out var area);
        return new PictureBitmap(page, area);
    }
}
