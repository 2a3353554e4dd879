using System.Numerics;
using Engine.Input;
using Engine.Loop;
using Engine.Scenes;

namespace Engine.Ui;

/// <summary>
/// Turns fingers, the mouse, its wheel and the Enter key into events of canvas elements. An event goes to the frontmost
/// element and from there to the nearest one upward that handles it.
/// </summary>
public sealed class PointerEvents(Canvases canvases)
{
    private readonly List<Press> _presses = [];
    private SceneObject? _selected;
    private bool _isEnabled = true;

    /// <summary>The pointer events of the running game.</summary>
    public static PointerEvents Current => GameLoop.Current.PointerEvents;

    /// <summary>
    /// Off, no element hears anything. Switching off ends presses and drags without clicks; fingers that are down stay
    /// dead until they are lifted.
    /// </summary>
    public bool IsEnabled
    {
        get => _isEnabled;
        set
        {
            if (_isEnabled == value)
            {
                return;
            }

            _isEnabled = value;
            if (!value)
            {
                CancelAll();
            }
        }
    }

    /// <summary>The element that the keyboard speaks to: the last one pressed, if it handles the Enter key.</summary>
    public SceneObject? Selected
    {
        get => _selected.OrNull();
        set => _selected = value;
    }

    /// <summary>
    /// True from the moment a finger comes down on an element of the canvas until it is gone, wherever it moves.
    /// Such a finger is none of the map's business.
    /// </summary>
    public bool BeganOverUi(int touchId) => _presses.Find(press => press.Id == touchId) is { BeganOverUi: true };

    /// <summary>Ends all presses and drags without clicks.</summary>
    public void CancelAll()
    {
        for (var i = 0; i < _presses.Count; i++)
        {
            _presses[i].Cancel();
        }
    }

    internal void Update()
    {
        var input = InputState.Current;
        RemoveLifted(input);

        // Its scene may be gone, and must not be kept in memory for it.
        _selected = Selected;
        for (var i = 0; i < input.Touches.Count; i++)
        {
            Follow(input.Touches[i]);
        }

        if (!_isEnabled)
        {
            return;
        }

        if (input.Wheel != 0)
        {
            var under = PointerDispatch.FindHandler(FindAt(input.MousePosition), static c => c is IPointerWheel);
            PointerDispatch.Tell<IPointerWheel, float>(under, input.Wheel, static (h, steps) => h.OnPointerWheel(steps));
        }

        if (input.WentDown(Key.Enter) && Selected is { IsActive: true } selected)
        {
            PointerDispatch.Tell<ISubmit, object?>(selected, null, static (h, _) => h.OnSubmit());
        }
    }

    private SceneObject? FindAt(Vector2 pixels) => canvases.FindAt(pixels)?.SceneObject;

    // A lifted finger is still known in the frame of its lifting, so that the map can ask where it began.
    private void RemoveLifted(InputState input)
    {
        for (var i = _presses.Count - 1; i >= 0; i--)
        {
            var isKnown = false;
            for (var t = 0; t < input.Touches.Count; t++)
            {
                isKnown |= input.Touches[t].Id == _presses[i].Id && input.Touches[t].Phase != TouchPhase.Began;
            }

            if (!isKnown)
            {
                _presses[i].Cancel();
                _presses.RemoveAt(i);
            }
        }
    }

    private void Follow(Touch touch)
    {
        if (touch.Phase == TouchPhase.Began)
        {
            var under = FindAt(touch.Position);
            var press = new Press(touch.Id, touch.Position);
            press.NoteStart(under);
            _presses.Add(press);
            if (_isEnabled)
            {
                _selected = PointerDispatch.FindHandler(under, static c => c is ISubmit);
                press.Begin();
            }
            else
            {
                press.Cancel();
            }

            return;
        }

        for (var i = 0; i < _presses.Count; i++)
        {
            if (_presses[i].Id == touch.Id)
            {
                _presses[i].Move(touch.Position, FindAt(touch.Position));
                if (touch.Phase == TouchPhase.Ended)
                {
                    _presses[i].End();
                }
            }
        }
    }
}
