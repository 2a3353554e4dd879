/*
 * Translates SDL events into touches, keys, text and wheel turns for the current input state. Take
 * sorts each event by its type; mouse and finger events then pass through Report, which counts new
 * touches and hands them on. Positions are brought to one scale first, by Pixels for the mouse and
 * by Position for fingers. The finger list and the last press carry over from one event to the
 * next, so events must arrive in the order in which they happened.
 */
using System.Numerics;
using Engine.Input;
using SDL;
using static SDL.SDL3;

namespace Engine.Platform;

/// <summary>Turns the window's mouse, fingers and keys into the game's input. The left mouse button is one finger.</summary>
internal sealed unsafe class WindowInput(SDL_Window* window)
{
    private const int Mouse = 0;
    private const byte LeftButton = 1;

    // Some window managers let very short clicks through twice. No hand clicks twice within this time.
    private const ulong EchoNanoseconds = 20_000_000;

    // Fingers get small numbers for as long as they are down; 0 is the mouse.
    private readonly List<SDL_FingerID?> _fingers = [];
    private SDL_MouseButtonEvent _lastPress;

    /// <summary>How many times a finger or the mouse button came down.</summary>
    public int TouchCount { get; private set; }

    /// <summary>Takes an event if it is input.</summary>
    public void Take(in SDL_Event e)
    {
        switch ((SDL_EventType)e.type)
        {
            case SDL_EventType.SDL_EVENT_MOUSE_MOTION:
                MoveMouse(e.motion);
                break;
            case SDL_EventType.SDL_EVENT_MOUSE_BUTTON_DOWN when e.button.button == LeftButton:
                if (!IsEcho(e.button))
                {
                    Report(Mouse, Pixels(e.button.x, e.button.y), TouchPhase.Began);
                }

                // Kept even when the press was an echo, so a chain of them is dropped whole: with
                // presses at 0, 15 and 30 ms on one spot, the third is measured against the
                // second, not the first.
                _lastPress = e.button;
                break;
            case SDL_EventType.SDL_EVENT_MOUSE_BUTTON_UP when e.button.button == LeftButton:
                Report(Mouse, Pixels(e.button.x, e.button.y), TouchPhase.Ended);
                break;
            case SDL_EventType.SDL_EVENT_MOUSE_WHEEL:
                InputState.Current.ReportWheel(e.wheel.y);
                break;
            case SDL_EventType.SDL_EVENT_FINGER_DOWN:
                Report(Finger(e.tfinger), Position(e.tfinger), TouchPhase.Began);
                break;
            case SDL_EventType.SDL_EVENT_FINGER_MOTION:
                Report(Finger(e.tfinger), Position(e.tfinger), TouchPhase.Held);
                break;
            case SDL_EventType.SDL_EVENT_FINGER_UP or SDL_EventType.SDL_EVENT_FINGER_CANCELED:
                var isCancelled = (SDL_EventType)e.type == SDL_EventType.SDL_EVENT_FINGER_CANCELED;
                Report(Finger(e.tfinger), Position(e.tfinger), TouchPhase.Ended, isCancelled);
                // Frees the number only after the report that needed it. If fingers A and B hold 1
                // and 2 and A lifts, the next finger gets 1 while B stays 2; removing the entry
                // instead would renumber B in the middle of its touch.
                _fingers[Finger(e.tfinger) - 1] = null;
                break;
            // A key held down counts once, except backspace, whose repeats go on deleting.
            case SDL_EventType.SDL_EVENT_KEY_DOWN when !e.key.repeat || e.key.key == SDL_Keycode.SDLK_BACKSPACE:
                InputState.Current.Report(Named(e.key.key));
                break;
            case SDL_EventType.SDL_EVENT_TEXT_INPUT:
                InputState.Current.ReportText(e.text.GetText() ?? "");
                break;
        }
    }

    private static Key Named(SDL_Keycode key) => key switch
    {
        SDL_Keycode.SDLK_ESCAPE or SDL_Keycode.SDLK_AC_BACK => Key.Escape,
        SDL_Keycode.SDLK_RETURN or SDL_Keycode.SDLK_KP_ENTER => Key.Enter,
        SDL_Keycode.SDLK_BACKSPACE => Key.Backspace,
        SDL_Keycode.SDLK_TAB => Key.Tab,
        SDL_Keycode.SDLK_F1 => Key.F1,
        SDL_Keycode.SDLK_F12 => Key.F12,
        _ => Key.Other,
    };

    private void MoveMouse(in SDL_MouseMotionEvent e)
    {
        var position = Pixels(e.x, e.y);
        // Movement with the left button down continues touch 0; without it, only the pointer's
        // place is reported and no touch arises.
        if ((e.state & SDL_MouseButtonFlags.SDL_BUTTON_LMASK) != 0)
        {
            Report(Mouse, position, TouchPhase.Held);
        }
        else
        {
            InputState.Current.ReportMouse(position);
        }
    }

    private bool IsEcho(in SDL_MouseButtonEvent press) =>
        press.timestamp < _lastPress.timestamp + EchoNanoseconds && press.x == _lastPress.x && press.y == _lastPress.y;

    private void Report(int id, Vector2 position, TouchPhase phase, bool isCancelled = false)
    {
        TouchCount += phase == TouchPhase.Began ? 1 : 0;
        InputState.Current.Report(new Touch(id, position, phase) { IsCancelled = isCancelled });
    }

    /// <summary>
    /// Looks for the finger's own slot first, then for a freed one, and lengthens the list only
    /// when both fail. The slot's index plus one is the number, which keeps 0 for the mouse.
    /// </summary>
    private int Finger(in SDL_TouchFingerEvent e)
    {
        var index = _fingers.IndexOf(e.fingerID);
        if (index < 0)
        {
            index = _fingers.IndexOf(null);
        }

        if (index < 0)
        {
            index = _fingers.Count;
            _fingers.Add(null);
        }

        _fingers[index] = e.fingerID;
        return index + 1;
    }

    // The system measures windows in units of its own; on fine screens one unit is several pixels.
    private Vector2 Pixels(float x, float y) => new Vector2(x, y) * SDL_GetWindowPixelDensity(window);

    /// <summary>
    /// SDL gives finger places as fractions of the window, so (0.5, 0.25) on a size of 1920 by 1080
    /// becomes (960, 270).
    /// </summary>
    private static Vector2 Position(in SDL_TouchFingerEvent e) => new Vector2(e.x, e.y) * Drawing.Screen.Size;
}
