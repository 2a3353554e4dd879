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

    /// <summary>Takes in a picture that was drawn with its rim, and the image for good.</summary>
    public PictureBitmap Add(Picture picture, SKImage drawn)
    {
        var outer = SKRectI.Create(drawn.Width, drawn.Height);
        if (context is null)
        {
            return Put(picture, Keep(new BitmapPage(drawn)), outer);
        }

        using (drawn)
        {
            return Copy(picture, drawn, outer);
        }
    }

    /// <summary>Takes over what another set showed in a frame, until so many pixels have moved.</summary>
    public void TakeOver(BitmapSet other, long frame, long pixels)
    {
        foreach (var old in other._bitmaps.Values)
        {
            if (pixels <= 0 || old.LastSeen != frame || Find(old.Picture, old.Area.Size) is not null)
            {
                continue;
            }

            if (old.Page.IsShared)
            {
                var rim = old.Picture.Rim;
                Copy(old.Picture, old.Page.Image, SKRectI.Inflate(old.Area, rim, rim)).LastSeen = frame;
                pixels -= old.Pixels;
            }
            else if (other._pages.Remove(old.Page))
            {
                other.Pixels -= old.Page.Pixels;
                Keep(old.Page);
                Keep(old);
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

    /// <summary>Gives up pages with about so many pixels.</summary>
    public void Shrink(long pixels)
    {
        while (pixels > 0 && _pages is [.., var last])
        {
            pixels -= last.Pixels;
            last.Dispose();
            _pages.RemoveAt(_pages.Count - 1);
        }
    }

    public void Dispose() => Shrink(long.MaxValue);

    private PictureBitmap Copy(Picture picture, SKImage from, SKRectI source)
    {
        var (page, area) = FindRoom(context!, source.Width, source.Height);
        page.Copy(from, source, area);
        return Put(picture, page, area);
    }

    private PictureBitmap Put(Picture picture, BitmapPage page, SKRectI outer) =>
        Keep(new PictureBitmap(picture, page, SKRectI.Inflate(outer, -picture.Rim, -picture.Rim)));

    private PictureBitmap Keep(PictureBitmap bitmap) =>
        _latest[bitmap.Picture] = _bitmaps[(bitmap.Picture, bitmap.Area.Size)] = bitmap;

    private BitmapPage Keep(BitmapPage page)
    {
        _pages.Add(page);
        Pixels += page.Pixels;
        return page;
    }

    private (BitmapPage Page, SKRectI Area) FindRoom(GRRecordingContext gpu, int width, int height)
    {
        for (var i = _pages.Count - 1; i >= 0; i--)
        {
            if (_pages[i].TryReserve(width, height, out var found))
            {
                return (_pages[i], found);
            }
        }

        var isLarge = width > PageSize / 2 || height > PageSize / 2;
        var page = Keep(isLarge ? new BitmapPage(gpu, width, height) : new BitmapPage(gpu, PageSize, PageSize));
        page.TryReserve(width, height, out var area);
        return (page, area);
    }
}
