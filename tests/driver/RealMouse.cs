using System.Numerics;
using System.Runtime.InteropServices;
using Engine.Drawing;
using Engine.Input;
using Engine.Loop;
using Engine.Platform;
using Engine.Scenes;
using SDL;
using static SDL.SDL3;

namespace Driver;

/// <summary>
/// The game's own window on a screen of X, and the mouse of that screen. What is done here goes the whole way that a
/// person's hand goes.
/// </summary>
internal sealed unsafe partial class RealMouse : IDisposable
{
    private const int Button = 1;
    private const int FramesForPicture = 30;

    // Milliseconds. Nobody presses a button faster; the screen takes a moment to pass on what happens.
    private const int Press = 30;
    private const int Delivery = 2;
    private const int Patience = 2000;

    // Stays open between two games: a screen whose last window closes may start anew just when the next one opens.
    private static readonly nint s_display = XOpenDisplay(null);

    private readonly GameWindow _window;
    private Vector2? _place;
    private bool _isDown;
    private Scene? _scene;

    public RealMouse(int width, int height)
    {
        _window = new GameWindow(new HostOptions { Title = "Lantern Isles", Folder = "", Width = width, Height = height }, Application.Current);
        GameLoop.Current.Draw = Look;

        // Who was stopped in the middle of a press has left the button down.
        _ = XTestFakeButtonEvent(s_display, Button, isDown: false, delay: 0);
    }

    public void Touch(Vector2 point, TouchPhase phase)
    {
        // The last row and column of pixels are the last that a mouse can reach.
        point = Vector2.Clamp(Vector2.Round(point), Vector2.Zero, Screen.Size - Vector2.One);
        if (point != _place)
        {
            _place = point;
            _ = XTestFakeMotionEvent(s_display, screen: -1, (int)point.X, (int)point.Y, delay: 0);
            Wait(() => InputState.Current.MousePosition == point, $"mouse at {point}");
        }

        var (isDown, presses) = (phase == TouchPhase.Began, _window.TouchCount);
        if (phase == TouchPhase.Held || isDown == _isDown)
        {
            return;
        }

        _isDown = isDown;
        Thread.Sleep(Press);
        _ = XTestFakeButtonEvent(s_display, Button, isDown, delay: 0);
        Wait(() => !isDown || _window.TouchCount > presses, $"press at {point}");
    }

    /// <summary>Pulls at the window's border. It becomes no larger than the screen, where the mouse would not reach all of it.</summary>
    public void Resize(int width, int height)
    {
        using var windows = SDL_GetWindows()!;
        SDL_Rect screen;
        SDL_GetDisplayBounds(SDL_GetPrimaryDisplay(), &screen);
        SDL_SetWindowSize(windows[0], Math.Min(width, screen.w), Math.Min(height, screen.h));
        SDL_SyncWindow(windows[0]);
        _window.TakeEvents();
    }

    public void Dispose() => _window.Dispose();

    // Drawing each frame would take as long as playing does. Only who waits for pictures needs each, and the stage holds
    // what it has shown until it shows something else.
    private void Look()
    {
        _window.TakeEvents();
        var scene = LoadedScenes.Current.Active;
        if (Engine.Clock.Current.Frame % FramesForPicture == 0 || Stage.Current.IsWaiting || scene != _scene)
        {
            _scene = scene;
            _window.Draw();
            _window.Show();
        }
    }

    private void Wait(Func<bool> hasArrived, string what)
    {
        _ = XSync(s_display, discard: false);
        Thread.Sleep(Delivery);
        for (var i = 0; i < Patience; i++)
        {
            _window.TakeEvents();
            if (hasArrived())
            {
                return;
            }

            Thread.Sleep(1);
        }

        throw new TimeoutException($"This never arrives in the window: {what}");
    }

    [LibraryImport("libX11.so.6", StringMarshalling = StringMarshalling.Utf8)]
    private static partial nint XOpenDisplay(string? name);

    [LibraryImport("libX11.so.6")]
    private static partial int XSync(nint display, [MarshalAs(UnmanagedType.Bool)] bool discard);

    [LibraryImport("libXtst.so.6")]
    private static partial int XTestFakeMotionEvent(nint display, int screen, int x, int y, nuint delay);

    [LibraryImport("libXtst.so.6")]
    private static partial int XTestFakeButtonEvent(nint display, uint button, [MarshalAs(UnmanagedType.Bool)] bool isDown, nuint delay);
}
