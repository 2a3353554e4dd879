using SkiaSharp;

namespace Engine.Drawing;

/// <summary>
/// A large bitmap that holds many small ones. Sprites from one page are drawn together: on a GPU, changing pages costs
/// more than the pixels do.
/// </summary>
internal sealed class BitmapPage : IDisposable
{
    // Keeps neighbours from shining in at the edges when a bitmap is drawn between whole pixels.
    private const int Gap = 1;

    private readonly SKSurface _surface;
    private readonly bool _onGpu;
    private readonly SKSizeI _size;
    private SKImage? _image;
    private SKShader? _exact;
    private SKShader? _smooth;
    private int _x = Gap;
    private int _y = Gap;
    private int _rowHeight;

    public BitmapPage(GRRecordingContext? context, int width, int height)
    {
        _size = new SKSizeI(width + (2 * Gap), height + (2 * Gap));
        _onGpu = context is not null;
        var info = new SKImageInfo(_size.Width, _size.Height);
        _surface = (context is null ? SKSurface.Create(info) : SKSurface.Create(context, false, info))
            ?? throw new InvalidOperationException($"No room for a bitmap of {_size.Width} x {_size.Height}.");
        _surface.Canvas.Clear();
    }

    public long Pixels => (long)_size.Width * _size.Height;

    /// <summary>The page as it is now.</summary>
    public SKImage Image => _image ??= _surface.Snapshot();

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

    /// <summary>Draws a picture so that it fills an area, and what lies beyond its edges into the rim around that.</summary>
    public void Draw(Picture picture, SKRectI area)
    {
        var outer = SKRectI.Inflate(area, picture.Rim, picture.Rim);
        if (_onGpu)
        {
            // The processor draws shapes with finer edges than most GPUs, and the same everywhere.
            using var image = picture.ToImage(area.Size);
            Copy(image, SKRectI.Create(outer.Size), outer);
            return;
        }

        Forget();
        var canvas = _surface.Canvas;
        canvas.Save();
        canvas.ClipRect(outer);
        picture.Fill(canvas, area);
        canvas.Restore();
    }

    /// <summary>Takes over pixels from another page.</summary>
    public void Copy(SKImage from, SKRectI source, SKRectI area)
    {
        Forget();
        _surface.Canvas.DrawImage(from, source, area, new SKSamplingOptions(SKFilterMode.Nearest));
    }

    public void Dispose()
    {
        Forget();
        _surface.Dispose();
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
