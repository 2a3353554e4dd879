using Engine.Drawing;
using SDL;
using SkiaSharp;

/// <summary>
/// What a bench draws to: 1600 by 900 pixels in memory or in a window. The window needs a screen:
/// <c>xvfb-run -s "-screen 0 1600x900x24"</c> lends one, drawn by a software renderer.
/// </summary>
public sealed class DrawingSurface
{
    private readonly GRContext? _context;
    private readonly SKSurface _surface;

    public DrawingSurface(bool inWindow)
    {
        _context = inWindow ? OpenWindow() : null;
        _surface = _context is null
            ? SKSurface.Create(new SKImageInfo(1600, 900))
            : SKSurface.Create(
                _context,
                new GRBackendRenderTarget(1600, 900, 0, 8, new GRGlFramebufferInfo(0, 0x8058)),
                GRSurfaceOrigin.BottomLeft,
                SKColorType.Rgba8888);
    }

    /// <summary>Draws the stage and waits until all its pixels are there.</summary>
    public void Draw()
    {
        Stage.Current.Draw(_surface.Canvas);
        _context?.Flush(submit: true, synchronous: true);
    }

    private static unsafe GRContext OpenWindow()
    {
        SDL3.SDL_Init(SDL_InitFlags.SDL_INIT_VIDEO);
        SDL3.SDL_GL_SetAttribute(SDL_GLAttr.SDL_GL_STENCIL_SIZE, 8);
        var window = SDL3.SDL_CreateWindow("Bench", 1600, 900, SDL_WindowFlags.SDL_WINDOW_OPENGL);
        if (window == null || SDL3.SDL_GL_CreateContext(window) == null)
        {
            throw new InvalidOperationException($"No window to draw in: {SDL3.SDL_GetError()}");
        }

        // As much as the game's own window keeps.
        var context = GRContext.CreateGl(GRGlInterface.Create());
        context.SetResourceCacheLimit(384L << 20);
        return context;
    }
}
