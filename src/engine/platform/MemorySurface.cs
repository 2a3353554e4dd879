using Engine.Drawing;
using SDL;
using SkiaSharp;
using static SDL.SDL3;

namespace Engine.Platform;

/// <summary>
/// A drawing area in memory, for computers without a graphics card. OpenGL is only imitated there, and needs several times
/// as long for the same pixels. All processors draw, each one stripe of the window after the other.
/// </summary>
internal sealed unsafe class MemorySurface : IWindowSurface
{
    private const int StripeHeight = 64;

    private readonly SDL_Window* _window;
    private readonly SKPictureRecorder _recorder = new();
    private SKPixmap _pixels = new();
    private SKSurface[] _stripes = [];

    public MemorySurface(SDL_Window* window)
    {
        _window = window;

        // Else the window library would use OpenGL to show the pixels.
        SDL_SetHint(SDL_HINT_FRAMEBUFFER_ACCELERATION, "0");
    }

    public SKSizeI Resize()
    {
        var shown = SDL_GetWindowSurface(_window);
        if (shown == null || shown->format is not (SDL_PixelFormat.SDL_PIXELFORMAT_XRGB8888 or SDL_PixelFormat.SDL_PIXELFORMAT_ARGB8888))
        {
            throw new PlatformException($"The window gives no surface for all colours: {SDL_GetError()}");
        }

        if (_pixels.GetPixels() != shown->pixels || _pixels.Size != new SKSizeI(shown->w, shown->h))
        {
            Forget();
            _pixels = new SKPixmap(new SKImageInfo(shown->w, shown->h, SKColorType.Bgra8888, SKAlphaType.Opaque), shown->pixels, shown->pitch);
            _stripes = [.. Enumerable.Range(0, (shown->h + StripeHeight - 1) / StripeHeight).Select(MakeStripe)];
        }

        return _pixels.Size;
    }

    public void Draw(Action<SKCanvas> draw)
    {
        // The window may have been given other pixels since the last frame.
        Resize();
        draw(_recorder.BeginRecording(_pixels.Rect, useRTree: true));
        using var frame = _recorder.EndRecording();
        Parallel.ForEach(_stripes, stripe => stripe.Canvas.DrawPicture(frame));
    }

    public void Show() => SDL_UpdateWindowSurface(_window);

    public SKImage TakePicture() => SKImage.FromPixelCopy(_pixels);

    public void Dispose()
    {
        Stage.Current.Release();
        Forget();
        _recorder.Dispose();
        SDL_DestroyWindowSurface(_window);
    }

    // Each has the whole window's coordinates and pixels, but draws only its own rows.
    private SKSurface MakeStripe(int index)
    {
        var stripe = SKSurface.Create(_pixels);
        stripe.Canvas.ClipRect(SKRect.Create(0, index * StripeHeight, _pixels.Width, StripeHeight));
        return stripe;
    }

    private void Forget()
    {
        Array.ForEach(_stripes, stripe => stripe.Dispose());
        _pixels.Dispose();
    }
}
