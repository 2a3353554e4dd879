using System.Numerics;
using Engine.Input;
using Engine.Loop;
using Engine.Scenes;

namespace Engine.Ui;

/// <summary>
/// Turns fingers, the mouse, its wheel and the Enter key into events of canvas elements. An event goes to the frontmost
/// element and from there to the nearest one upward that handles it.
/// </summary>
public sealed class PointerEvents
{
    private readonly Canvases _canvases;
    private readonly List<Press> _presses = [];
    private readonly Surprise _surprise;
    private SceneObject? _selected;
    private bool _isEnabled = true;
    private double _enabledSince;

    internal PointerEvents(Canvases canvases)
    {
        _canvases = canvases;
        _surprise = new Surprise(canvases.FindAt);
    }

    /// <summary>The pointer events of the running game.</summary>
    public static PointerEvents Current => GameLoop.Current.PointerEvents;

    /// <summary>
    /// Off, no element hears anything. Switching off ends presses and drags without clicks; fingers that are down stay
    /// dead until they are lifted, and so do those that came down meanwhile, even if the game hears of them only later.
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
            if (value)
            {
                _enabledSince = Clock.Current.RealTime;
            }
            else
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
    /// True for a finger that came down while nothing could be pressed, or on what had just appeared there. It means
    /// nothing until it is lifted.
    /// </summary>
    public bool Ignores(int touchId) => _presses.Find(press => press.Id == touchId) is { IsIgnored: true };

    /// <summary>Whether such a finger means nothing, as it comes down now.</summary>
    internal bool IsDeafTo(Touch touch) => !_isEnabled || touch.Seen < _enabledSince || _surprise.Meets(touch);

    /// <summary>
    /// To be told when an element that stays does something else from now on: the second half of a double-click then means
    /// nothing, as with an element that has just appeared.
    /// </summary>
    public void Renew(Transform element) => _surprise.Renew(element);

    /// <summary>
    /// To be told when the hand itself has called for what has just come: that is no surprise, and may be pressed as if it had
    /// been there all along.
    /// </summary>
    public static void Expect(SceneObject element)
    {
        var parts = new List<Graphic>();
        element.GetAllInChildren(parts);
        parts.ForEach(static part => part.ShownSince = double.NegativeInfinity);
    }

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
        _surprise.Watch(input.MousePosition);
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

        if (input.WentDown(Key.Enter) && Selected is { } selected && IsInReach(selected))
        {
            PointerDispatch.Tell<ISubmit, object?>(selected, null, static (h, _) => h.OnSubmit());
        }
    }

    private SceneObject? FindAt(Vector2 pixels) => _canvases.FindAt(pixels)?.SceneObject;

    // The keyboard presses nothing that a finger couldn't.
    private bool IsInReach(SceneObject element) =>
        element is { IsActive: true, Transform: RectTransform rect }
        && ReferenceEquals(element, FindSubmitter(FindAt(CanvasSpace.ToPixels(Vector2.Transform(rect.Rect.Center, rect.ToSpace)))));

    private static SceneObject? FindSubmitter(SceneObject? under) => PointerDispatch.FindHandler(under, static c => c is ISubmit);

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
            var press = new Press(touch.Id, touch.Position);
            _presses.Add(press);
            var isDeaf = IsDeafTo(touch);
            _surprise.Note(touch);
            if (isDeaf)
            {
                press.Ignore();
                return;
            }

            var under = FindAt(touch.Position);
            _selected = FindSubmitter(under);
            press.Begin(under);

            return;
        }

        for (var i = 0; i < _presses.Count; i++)
        {
            if (_presses[i].Id != touch.Id)
            {
                continue;
            }

            if (touch.IsCancelled)
            {
                _presses[i].Cancel();
                continue;
            }

            _presses[i].Move(touch.Position, FindAt(touch.Position));
            if (touch.Phase == TouchPhase.Ended)
            {
                _presses[i].End();
            }
        }
    }
}
