using SkiaSharp;

namespace Engine.Drawing;

/// <summary>Some pages and what is on them. They are given up together.</summary>
internal sealed class BitmapSet(GRRecordingContext? context) : IDisposable
{
    /// <summary>Width and height of a page for many bitmaps.</summary>
    public const int PageSize = 2048;

    private readonly Dictionary<(Picture Picture, SKSizeI Size), PictureBitmap> _bitmaps = [];
    private readonly Dictionary<Picture, PictureBitmap> _latest = [];
    private readonly List<BitmapPage> _pages = [];

    /// <summary>How many pixels its pages have.</summary>
    public long Pixels { get; private set; }

    public PictureBitmap? Find(Picture picture, SKSizeI size) => _bitmaps.GetValueOrDefault((picture, size));

    /// <summary>The bitmap of any size that was made last for the picture.</summary>
    public PictureBitmap? FindLatest(Picture picture) => _latest.GetValueOrDefault(picture);

    public PictureBitmap Draw(Picture picture, SKSizeI size)
    {
        var bitmap = Reserve(picture, size);
        bitmap.Page.Draw(picture, bitmap.Area);
        return bitmap;
    }

    /// <summary>Takes in a picture that was drawn elsewhere, with its rim.</summary>
    public PictureBitmap Add(Picture picture, SKSizeI size, SKImage drawn)
    {
        var bitmap = Reserve(picture, size);
        bitmap.Page.Copy(drawn, SKRectI.Create(drawn.Width, drawn.Height), SKRectI.Inflate(bitmap.Area, picture.Rim, picture.Rim));
        return bitmap;
    }

    /// <summary>Takes over what another set showed in a frame, until so many pixels have moved.</summary>
    public void TakeOver(BitmapSet other, long frame, long pixels)
    {
        foreach (var old in other._bitmaps.Values)
        {
            if (pixels > 0 && old.LastSeen == frame && Find(old.Picture, old.Area.Size) is null)
            {
                TakeOver(old);
                pixels -= old.Pixels;
            }
        }
    }

    /// <summary>How many pixels were shown in a frame.</summary>
    public long CountShown(long frame)
    {
        var pixels = 0L;
        foreach (var bitmap in _bitmaps.Values)
        {
            pixels += bitmap.LastSeen == frame ? bitmap.Pixels : 0;
        }

        return pixels;
    }

    public void Dispose()
    {
        foreach (var page in _pages)
        {
            page.Dispose();
        }
    }

    private void TakeOver(PictureBitmap old)
    {
        var rim = old.Picture.Rim;
        var bitmap = Reserve(old.Picture, old.Area.Size);
        bitmap.Page.Copy(old.Page.Image, SKRectI.Inflate(old.Area, rim, rim), SKRectI.Inflate(bitmap.Area, rim, rim));
        bitmap.LastSeen = old.LastSeen;
    }

    private PictureBitmap Reserve(Picture picture, SKSizeI size)
    {
        var (page, area) = FindRoom(size.Width + (2 * picture.Rim), size.Height + (2 * picture.Rim));
        var bitmap = new PictureBitmap(picture, page, SKRectI.Inflate(area, -picture.Rim, -picture.Rim));
        return _latest[picture] = _bitmaps[(picture, size)] = bitmap;
    }

    private (BitmapPage Page, SKRectI Area) FindRoom(int width, int height)
    {
        for (var i = _pages.Count - 1; i >= 0; i--)
        {
            if (_pages[i].TryReserve(width, height, out var found))
            {
                return (_pages[i], found);
            }
        }

        var isLarge = width > PageSize / 2 || height > PageSize / 2;
        var page = isLarge ? new BitmapPage(context, width, height) : new BitmapPage(context, PageSize, PageSize);
        _pages.Add(page);
        Pixels += page.Pixels;
        page.TryReserve(width, height, out var area);
        return (page, area);
    }
}
