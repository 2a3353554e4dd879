using System.Runtime.InteropServices;
using Engine.Drawing;
using SDL;
using SkiaSharp;
using static SDL.SDL3;

namespace Engine.Platform;

/// <summary>A drawing area on the graphics card.</summary>
internal sealed unsafe class GlSurface : IWindowSurface
{
    private const uint Rgba8 = 0x8058;
    private const int Renderer = 0x1F01;
    private const int ShadingLanguage = 0x8B8C;
    private const int MaxTextureSize = 0x0D33;
    private const int DedicatedKilobytes = 0x9047;

    // More than the pictures of one place take; with less, every frame uploads its pictures again.
    private const long PictureMemory = 384L << 20;

    // What draws where a program stands in for the card.
    private static readonly string[] s_imitations = ["llvmpipe", "softpipe", "Software", "SwiftShader", "Basic Render"];

    private readonly SDL_Window* _window;
    private readonly SDL_GLContextState* _gl;
    private readonly GRContext _context;
    private GRBackendRenderTarget? _target;
    private SKSurface? _surface;

    private GlSurface(SDL_Window* window, SDL_GLContextState* gl, GRContext context)
    {
        _window = window;
        _gl = gl;
        _context = context;
        _context.SetResourceCacheLimit(PictureMemory);
        SDL_GL_SetSwapInterval(1);
    }

    /// <summary>What draws, in the driver's words.</summary>
    public static string RendererName => GetText(Renderer) ?? "none";

    /// <summary>Width and height of the largest texture.</summary>
    public static int LargestTexture => GetNumber(MaxTextureSize);

    /// <summary>Megabytes; 0 where the driver doesn't tell.</summary>
    public static int CardMemory => GetNumber(DedicatedKilobytes) >> 10;

    /// <summary>The version of the shading language without its point, such as 46 for "4.60"; 0 without OpenGL.</summary>
    public static int ShaderLevel => GetText(ShadingLanguage) is [>= '0' and <= '9' and var major, '.', >= '0' and <= '9' and var minor, ..]
        ? ((major - '0') * 10) + minor - '0'
        : 0;

    /// <summary>Says which OpenGL the next window needs.</summary>
    public static void Prepare()
    {
        SDL_GL_SetAttribute(SDL_GLAttr.SDL_GL_STENCIL_SIZE, 8);
        SDL_GL_SetAttribute(SDL_GLAttr.SDL_GL_CONTEXT_MAJOR_VERSION, 3);
        SDL_GL_SetAttribute(SDL_GLAttr.SDL_GL_CONTEXT_MINOR_VERSION, 2);
        SDL_GL_SetAttribute(SDL_GLAttr.SDL_GL_CONTEXT_PROFILE_MASK, (int)SDL_GLProfile.SDL_GL_CONTEXT_PROFILE_CORE);
    }

    /// <summary>The surface of a window; none when OpenGL doesn't start, or is only imitated and that matters.</summary>
    public static GlSurface? TryOpen(SDL_Window* window, bool evenWithoutCard)
    {
        var gl = window == null ? null : SDL_GL_CreateContext(window);
        if (gl == null)
        {
            return null;
        }

        if (evenWithoutCard || !s_imitations.Any(RendererName.Contains))
        {
            using var functions = GRGlInterface.Create(Find);
            if (functions is not null && GRContext.CreateGl(functions) is { } context)
            {
                return new GlSurface(window, gl, context);
            }
        }

        SDL_GL_DestroyContext(gl);
        return null;
    }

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

    public void Draw(Action<SKCanvas> draw)
    {
        var canvas = _surface!.Canvas;
        canvas.Clear(SKColors.Black);
        draw(canvas);
        _surface.Flush();
    }

    public void Show() => SDL_GL_SwapWindow(_window);

    public SKImage TakePicture() => _surface!.Snapshot().ToRasterImage(ensurePixelData: true);

    public void Dispose()
    {
        Stage.Current.Release();
        _surface?.Dispose();
        _target?.Dispose();
        _context.Dispose();
        SDL_GL_DestroyContext(_gl);
    }

    private static string? GetText(int name)
    {
        var getString = (delegate* unmanaged<int, byte*>)SDL_GL_GetProcAddress("glGetString");
        return getString == null ? null : Marshal.PtrToStringUTF8((nint)getString(name)) ?? "unknown";
    }

    // What the driver doesn't know stays 0.
    private static int GetNumber(int name)
    {
        var getInteger = (delegate* unmanaged<int, int*, void>)SDL_GL_GetProcAddress("glGetIntegerv");
        var number = 0;
        if (getInteger != null)
        {
            getInteger(name, &number);
        }

        return number;
    }

    // Asked for a function of EGL, the window library answers under X11 too, and using what it answers ends the process.
    private static nint Find(string name) =>
        name.StartsWith("egl", StringComparison.Ordinal) ? 0 : SDL_GL_GetProcAddress(name);
}
