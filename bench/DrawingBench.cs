/*
 * Fills a stage with 2,000 sprites of random picture, order and position, and times drawing it to
 * a Skia surface. `InWindow` decides in Setup whether that surface wraps the framebuffer of an
 * OpenGL window or lies in memory. The benchmarks call the stage directly and run no game loop, so
 * only drawing and the change made just before it are counted.
 */
using System.Numerics;
using BenchmarkDotNet.Attributes;
using Engine;
using Engine.Drawing;
using Engine.Loop;
using Engine.Scenes;
using SDL;
using SkiaSharp;

/// <summary>
/// What it costs to draw 2,000 sprites at 1600 x 900, in a window and in memory. The window needs a screen:
/// <c>xvfb-run -s "-screen 0 1600x900x24"</c> lends one, drawn by a software renderer.
/// </summary>
public class DrawingBench
{
    private readonly List<Transform> _sprites = [];
    private SKSurface _surface = null!;
    private GRContext? _context;
    private float _step;

    [Params(false, true)]
    public bool InWindow { get; set; }

    [GlobalSetup]
    public void Setup()
    {
        _context = InWindow ? OpenWindow() : null;
        // A null context is what selects the surface in memory. The window's surface declares 8
        // stencil bits, the number that OpenWindow asks SDL for, and the two have to agree.
        _surface = _context is null
            ? SKSurface.Create(new SKImageInfo(1600, 900))
            : SKSurface.Create(
                _context,
                new GRBackendRenderTarget(1600, 900, 0, 8, new GRGlFramebufferInfo(0, 0x8058)),
                GRSurfaceOrigin.BottomLeft,
                SKColorType.Rgba8888);
        GameLoop.Current = new GameLoop();
        Stage.Current = new Stage();
        Screen.Resize(1600, 900);
        // A fixed seed repeats the same random numbers in every run, which keeps the results
        // comparable.
        Rng.Seed(1);
        LoadedScenes.Current.Active.Create("Camera").Add<Camera>().Size = 10;
        var pictures = PictureStore.Names.Where(name => name.StartsWith("items/")).Select(PictureStore.Get).ToArray();
        for (var i = 0; i < 2000; i++)
        {
            var sprite = LoadedScenes.Current.Active.Create("Sprite").Add<SpriteRenderer>();
            sprite.Picture = pictures[Rng.Range(0, pictures.Length)];
            sprite.SortingOrder = Rng.Range(0, 500);
            sprite.Transform.Position = new Vector3(Rng.Range(-17f, 17f), Rng.Range(-9f, 9f), 0);
            _sprites.Add(sprite.Transform);
        }
    }

    [Benchmark]
    public void All_still() => Draw();

    [Benchmark]
    public void All_moving()
    {
        // The first call steps by +0.013 and the next by -0.013, so the sprites swing about their
        // places and don't drift out of view.
        _step = _step > 0 ? -0.013f : 0.013f;
        foreach (var sprite in _sprites)
        {
            sprite.LocalPosition += new Vector3(_step, _step, 0);
        }

        Draw();
    }

    [Benchmark]
    public void All_sorted_anew()
    {
        Stage.Current.Resort();
        Draw();
    }

    private void Draw()
    {
        Stage.Current.Draw(_surface.Canvas);
        // Waits for the GPU to finish. Without this the figure would cover little more than
        // recording the commands. In memory there is no context and nothing to wait for.
        _context?.Flush(submit: true, synchronous: true);
    }

    private static unsafe GRContext OpenWindow()
    {
        SDL3.SDL_Init(SDL_InitFlags.SDL_INIT_VIDEO);
        // SDL applies GL attributes to windows created afterwards, so this has to come before
        // SDL_CreateWindow.
        SDL3.SDL_GL_SetAttribute(SDL_GLAttr.SDL_GL_STENCIL_SIZE, 8);
        var window = SDL3.SDL_CreateWindow("Bench", 1600, 900, SDL_WindowFlags.SDL_WINDOW_OPENGL);
        if (window == null || SDL3.SDL_GL_CreateContext(window) == null)
        {
            throw new InvalidOperationException($"No window to draw in: {SDL3.SDL_GetError()}");
        }

        // Picks up the GL context that is current on this thread, which SDL_GL_CreateContext has
        // just made so.
        return GRContext.CreateGl(GRGlInterface.Create());
    }
}
