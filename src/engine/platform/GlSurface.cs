using System.Runtime.InteropServices;
using Engine.Drawing;
using SDL;
using SkiaSharp;
using static SDL.SDL3;

namespace Engine.Platform;

/// <summary>The window's drawing area, on the graphics card. It follows the size of the window.</summary>
internal sealed unsafe class GlSurface : IDisposable
{
    private const uint Rgba8 = 0x8058;
    private const int Renderer = 0x1F01;
    private const int MaxTextureSize = 0x0D33;

    // More than the pictures of one place take; with less, every frame uploads its pictures again.
    private const long PictureMemory = 384L << 20;

    private readonly SDL_Window* _window;
    private readonly SDL_GLContextState* _gl;
    private readonly GRGlInterface _interface;
    private readonly GRContext _context;
    private GRBackendRenderTarget? _target;
    private SKSurface? _surface;

    public GlSurface(SDL_Window* window)
    {
        _window = window;
        _gl = SDL_GL_CreateContext(window);
        if (_gl == null)
        {
            throw new PlatformException($"OpenGL doesn't start: {SDL_GetError()}");
        }

        SDL_GL_SetSwapInterval(1);
        _interface = GRGlInterface.Create(Find) ?? throw new PlatformException("OpenGL is too old to draw with.");
        _context = GRContext.CreateGl(_interface) ?? throw new PlatformException("The drawing library can't use this OpenGL.");
        _context.SetResourceCacheLimit(PictureMemory);
    }

    /// <summary>What draws, in the driver's words.</summary>
    public static string RendererName
    {
        get
        {
            var getString = (delegate* unmanaged<int, byte*>)SDL_GL_GetProcAddress("glGetString");
            return getString == null ? "unknown" : Marshal.PtrToStringUTF8((nint)getString(Renderer)) ?? "unknown";
        }
    }

    /// <summary>Width and height of the largest texture.</summary>
    public static int LargestTexture
    {
        get
        {
            var getInteger = (delegate* unmanaged<int, int*, void>)SDL_GL_GetProcAddress("glGetIntegerv");
            var size = 0;
            if (getInteger != null)
            {
                getInteger(MaxTextureSize, &size);
            }

            return size;
        }
    }

    /// <summary>Gives the surface as many pixels as the window has.</summary>
    public SKSizeI Resize()
    {
        int width, height;
        SDL_GetWindowSizeInPixels(_window, &width, &height);
        var size = new SKSizeI(Math.Max(1, width), Math.Max(1, height));
        if (_surface is not null && _target!.Size == size)
        {
            return size;
        }

        _surface?.Dispose();
        _target?.Dispose();
        _target = new GRBackendRenderTarget(size.Width, size.Height, 0, 8, new GRGlFramebufferInfo(0, Rgba8));
        _surface = SKSurface.Create(_context, _target, GRSurfaceOrigin.BottomLeft, SKColorType.Rgba8888)
            ?? throw new PlatformException($"The window gives no surface of {size.Width} x {size.Height} pixels.");
        return size;
    }

    /// <summary>Draws a frame; it is seen after <see cref="Show"/>.</summary>
    public void Draw(Action<SKCanvas> draw)
    {
        var canvas = _surface!.Canvas;
        canvas.Clear(SKColors.Black);
        draw(canvas);
        _surface.Flush();
    }

    /// <summary>Puts the frame on the screen, which may wait for the screen.</summary>
    public void Show() => SDL_GL_SwapWindow(_window);

    /// <summary>The frame that was drawn last.</summary>
    public SKImage TakePicture() => _surface!.Snapshot().ToRasterImage(ensurePixelData: true);

    public void Dispose()
    {
        Stage.Current.Release();
        _surface?.Dispose();
        _target?.Dispose();
        _context.Dispose();
        _interface.Dispose();
        SDL_GL_DestroyContext(_gl);
    }

    // Asked for a function of EGL, the window library answers under X11 too, and using what it answers ends the process.
    private static nint Find(string name) =>
        name.StartsWith("egl", StringComparison.Ordinal) ? 0 : SDL_GL_GetProcAddress(name);
}
