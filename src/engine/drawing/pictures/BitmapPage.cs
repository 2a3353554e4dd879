using SkiaSharp;

namespace Engine.Drawing;

/// <summary>
/// On a GPU, a large bitmap that holds many small ones. Sprites from one page are drawn together there, as changing pages
/// costs more than the pixels do. Without one, each bitmap is a page.
/// </summary>
internal sealed class BitmapPage : IDisposable
{
    // Keeps neighbours from shining in at the edges when a bitmap is drawn between whole pixels.
    private const int Gap = 1;

    private readonly SKSurface? _surface;
    private readonly SKSizeI _size;
    private SKImage? _image;
    private SKShader? _exact;
    private SKShader? _smooth;
    private int _x = Gap;
    private int _y = Gap;
    private int _rowHeight;

    /// <summary>Makes an empty page for many bitmaps.</summary>
    public BitmapPage(GRRecordingContext context, int width, int height)
    {
        _size = new SKSizeI(width + (2 * Gap), height + (2 * Gap));
        _surface = SKSurface.Create(context, false, new SKImageInfo(_size.Width, _size.Height))
            ?? throw new InvalidOperationException($"No room for a bitmap of {_size.Width} x {_size.Height}.");
        _surface.Canvas.Clear();
    }

    /// <summary>Makes a page of one bitmap.</summary>
    public BitmapPage(SKImage image)
    {
        _size = new SKSizeI(image.Width, image.Height);
        _image = image;
    }

    /// <summary>Whether other bitmaps may come onto it.</summary>
    public bool IsShared => _surface is not null;

    public long Pixels => (long)_size.Width * _size.Height;

    /// <summary>The page as it is now.</summary>
    public SKImage Image => _image ??= _surface!.Snapshot();

    /// <summary>The page as it is now, for filling shapes. Let go of it before the page changes.</summary>
    public SKShader GetShader(bool isExact) => isExact
        ? _exact ??= MakeShader(SKFilterMode.Nearest)
        : _smooth ??= MakeShader(SKFilterMode.Linear);

    public bool TryReserve(int width, int height, out SKRectI area)
    {
        if (_x + width + Gap > _size.Width)
        {
            _x = Gap;
            _y += _rowHeight + Gap;
            _rowHeight = 0;
        }

        area = SKRectI.Create(_x, _y, width, height);
        if (_x + width + Gap > _size.Width || _y + height + Gap > _size.Height)
        {
            return false;
        }

        _x += width + Gap;
        _rowHeight = Math.Max(_rowHeight, height);
        return true;
    }

    /// <summary>Takes over pixels from another page.</summary>
    public void Copy(SKImage from, SKRectI source, SKRectI area)
    {
        Forget();
        _surface!.Canvas.DrawImage(from, source, area, new SKSamplingOptions(SKFilterMode.Nearest));
    }

    public void Dispose()
    {
        Forget();
        _surface?.Dispose();
    }

    private SKShader MakeShader(SKFilterMode filter) =>
        SKShader.CreateImage(Image, SKShaderTileMode.Clamp, SKShaderTileMode.Clamp, new SKSamplingOptions(filter));

    // A surface with a living image copies itself whole before it changes.
    private void Forget()
    {
        _exact?.Dispose();
        _smooth?.Dispose();
        _image?.Dispose();
        (_exact, _smooth, _image) = (null, null, null);
    }
}
