/*
 * Opens one SDL window, ties it to a drawing surface and passes its events on. The constructor
 * tries a window with OpenGL first, falls back to a plain one with a MemorySurface, and shows it
 * only when surface and size are settled. After that, Draw paints the stage and Show presents it,
 * while TakeEvents hands each event to Take, which sends changes of the window to Application and
 * Screen and the rest to WindowInput. Dispose shuts down SDL as a whole, so nothing may use SDL
 * after it.
 */
using Engine.Drawing;
using Engine.Input;
using SDL;
using SkiaSharp;
using static SDL.SDL3;

namespace Engine.Platform;

/// <summary>The window on the player's desktop: what it shows, what is done in it, and what becomes of it.</summary>
internal sealed unsafe class GameWindow : IDisposable
{
    private const float NarrowestRatio = 4 / 3f;
    private const float WidestRatio = 21 / 9f;

    private readonly Application _application;
    private readonly SDL_Window* _window;
    private readonly IWindowSurface _surface;
    private readonly WindowInput _input;

    public GameWindow(HostOptions options, Application application)
    {
        _application = application;
        // Both hints are set before SDL starts. The first keeps SDL from turning SIGINT and
        // SIGTERM into quit events, the second keeps touches from also arriving as mouse events.
        SDL_SetHint(SDL_HINT_NO_SIGNAL_HANDLERS, "1");
        SDL_SetHint(SDL_HINT_TOUCH_MOUSE_EVENTS, "0");
        SDL_SetAppMetadata(options.Title, Application.Version, options.Title.Replace(" ", "", StringComparison.Ordinal));
        if (!SDL_Init(SDL_InitFlags.SDL_INIT_VIDEO))
        {
            throw new PlatformException($"No window can be opened here: {SDL_GetError()}");
        }

        // Lets the drawing library use all that this processor can do.
        SKGraphics.Init();
        LostScreen.Watch();
        BitmapMemory.GiveBack();
        GlSurface.Prepare();
        _window = Open(options, SDL_WindowFlags.SDL_WINDOW_OPENGL);
        var onCard = GlSurface.TryOpen(_window, evenWithoutCard: options.UsesOpenGl);
        // A window's OpenGL flag is chosen when it is made, so the fallback needs a new window and
        // not just another surface.
        if (onCard is null)
        {
            SDL_DestroyWindow(_window);
            _window = Open(options, 0);
        }

        if (_window == null)
        {
            throw new PlatformException($"No window can be opened here: {SDL_GetError()}");
        }

        if (options.Icon is { } icon)
        {
            SetIcon(icon);
        }

        _surface = onCard ?? (IWindowSurface)new MemorySurface(_window);
        SDL_SetWindowMinimumSize(_window, 640, 360);
        SDL_SetWindowAspectRatio(_window, NarrowestRatio, WidestRatio);
        // Done while the window is still hidden, so the player doesn't see it jump to its
        // corrected size and place.
        MakeRoomForFrame(options);
        SDL_ShowWindow(_window);
        if (options.TakesText)
        {
            SDL_StartTextInput(_window);
        }

        _input = new WindowInput(_window);
        Resize();
    }

    /// <summary>How many times the player touched the window.</summary>
    public int TouchCount => _input.TouchCount;

    /// <summary>Takes what happened since the last call. While the game is out of sight it first waits a while.</summary>
    public void TakeEvents()
    {
        SDL_Event e;
        // The wait of up to 100 milliseconds ends at the first event, which is taken here because
        // it has left the queue; the loop below takes the rest. This keeps a paused game from
        // spinning.
        if (_application.IsPaused && SDL_WaitEventTimeout(&e, 100))
        {
            Take(e);
        }

        while (SDL_PollEvent(&e))
        {
            Take(e);
        }
    }

    /// <summary>Draws the stage; it is seen after <see cref="Show"/>.</summary>
    public void Draw() => _surface.Draw(static canvas => Stage.Current.Draw(canvas, isInWindow: true));

    public void Show() => _surface.Show();

    public SKImage TakePicture() => _surface.TakePicture();

    public void Dispose()
    {
        // The surface goes first, as it draws into the window, and SDL itself last.
        _surface.Dispose();
        SDL_DestroyWindow(_window);
        SDL_Quit();
    }

    private void Take(in SDL_Event e)
    {
        switch ((SDL_EventType)e.type)
        {
            case SDL_EventType.SDL_EVENT_QUIT or SDL_EventType.SDL_EVENT_WINDOW_CLOSE_REQUESTED or SDL_EventType.SDL_EVENT_TERMINATING:
                _application.Quit();
                break;
            case SDL_EventType.SDL_EVENT_WINDOW_PIXEL_SIZE_CHANGED:
                Resize();
                break;
            case SDL_EventType.SDL_EVENT_WINDOW_MINIMIZED:
                _application.SetPaused(true);
                break;
            // A minimised window can come back maximised, so both end the pause; SetPaused ignores
            // a state that already holds.
            case SDL_EventType.SDL_EVENT_WINDOW_RESTORED or SDL_EventType.SDL_EVENT_WINDOW_MAXIMIZED:
                _application.SetPaused(false);
                break;
            case SDL_EventType.SDL_EVENT_WINDOW_FOCUS_GAINED:
                _application.SetFocus(true);
                break;
            case SDL_EventType.SDL_EVENT_WINDOW_FOCUS_LOST:
                // The release of a key held now would go to another window, so everything is let
                // go before the focus handlers run.
                InputState.Current.ReleaseAll();
                _application.SetFocus(false);
                break;
            case SDL_EventType.SDL_EVENT_LOW_MEMORY:
                _application.TellLowMemory();
                break;
            default:
                _input.Take(e);
                break;
        }
    }

    private void Resize()
    {
        var size = _surface.Resize();
        Screen.Resize(size.Width, size.Height);
    }

    // The game says better than a window without its icon that a file is missing.
    private void SetIcon(string name)
    {
        try
        {
            SetIcon(PictureStore.Get(name));
        }
        catch (Exception error)
        {
            Log.Warning($"The window has no icon: {error.Message}");
        }
    }

    private void SetIcon(Picture picture)
    {
        const int side = 256;
        using var bitmap = new SKBitmap(new SKImageInfo(side, side, SKColorType.Rgba8888, SKAlphaType.Unpremul));
        using (var canvas = new SKCanvas(bitmap))
        {
            canvas.Scale(side / picture.Size.X, side / picture.Size.Y);
            picture.Draw(canvas);
        }

        // SDL names the format from the highest byte of a number, so on little-endian machines
        // ABGR is the R, G, B, A byte order of the bitmap. The surface borrows those pixels, so
        // the bitmap must outlive it.
        var surface = SDL_CreateSurfaceFrom(side, side, SDL_PixelFormat.SDL_PIXELFORMAT_ABGR8888, bitmap.GetPixels(), bitmap.RowBytes);
        SDL_SetWindowIcon(_window, surface);
        SDL_DestroySurface(surface);
    }

    // It stays hidden until it is known how it is drawn.
    private static SDL_Window* Open(HostOptions options, SDL_WindowFlags kind)
    {
        // No frame can be measured before there is a window, so none is counted here.
        var place = FindPlace(options, frame: default);
        return SDL_CreateWindow(
            options.Title,
            place.Width,
            place.Height,
            kind | SDL_WindowFlags.SDL_WINDOW_HIDDEN | SDL_WindowFlags.SDL_WINDOW_RESIZABLE | SDL_WindowFlags.SDL_WINDOW_HIGH_PIXEL_DENSITY);
    }

    // Windows tells how thick the frame will be, and leaves it to us to keep that on the screen. Others do so by themselves.
    private void MakeRoomForFrame(HostOptions options)
    {
        int top, left, bottom, right;
        if (SDL_GetWindowBordersSize(_window, &top, &left, &bottom, &right) && top > 0)
        {
            // Here the rectangle holds four thicknesses, not a place: a title bar of 31 pixels
            // arrives as Top = 31.
            var place = FindPlace(options, new SKRectI(left, top, right, bottom));
            SDL_SetWindowSize(_window, place.Width, place.Height);
            SDL_SetWindowPosition(_window, place.Left, place.Top);
        }
    }

    // On fine screens the system wants everything larger.
    private static SKRectI FindPlace(HostOptions options, SKRectI frame)
    {
        var screen = SDL_GetPrimaryDisplay();
        // SDL answers 0 when it can't tell the scale; the lower bound of 1 then keeps the wished
        // size. At 1.5 a width of 1280 becomes 1920.
        var scale = Math.Max(1, SDL_GetDisplayContentScale(screen));
        var wish = new SKSizeI((int)(options.Width * scale), (int)(options.Height * scale));
        SDL_Rect free;
        return SDL_GetDisplayUsableBounds(screen, &free)
            ? WindowPlace.Find(wish, SKRectI.Create(free.x, free.y, free.w, free.h), frame)
            : SKRectI.Create(wish);
    }
}
