/*
 * Turns the touches of each frame into events, by way of one current gesture and at most two
 * followed fingers. Detect first takes in new fingers, then reports movement, and lifts those that
 * have ended or vanished last, so a finger's final move is heard before its end. A press becomes a
 * drag by distance or time, a second finger makes it a pinch, and the finger left over from a
 * pinch drags on.
 */
using System.Numerics;
using Engine.Drawing;
using Engine.Input;

namespace Game.Location.Input;

/// <summary>Makes taps, drags and pinches of fingers. Those that it isn't to follow from the start don't exist for it.</summary>
public sealed class GestureDetector(LocationInputSettings settings)
{
    /// <summary>
    /// Ids in the order the fingers came down: _lastA belongs to the first, _lastB to the second.
    /// </summary>
    private readonly List<int> _fingers = [];
    private Gesture _gesture;
    private Vector2 _pressPosition;
    private double _pressTime;
    private Vector2 _lastA;
    private Vector2 _lastB;

    private enum Gesture
    {
        None,

        /// <summary>Down, and still to become a tap or something else.</summary>
        Press,
        Drag,
        Pinch,
    }

    /// <summary>Asked of each finger that comes down, whether it is one to follow.</summary>
    public required Func<Touch, bool> Follows { get; init; }

    public event Action<Vector2>? FingerDown;

    /// <summary>
    /// Comes once, when the last followed finger is gone, and after the DragStop or Click of that
    /// finger.
    /// </summary>
    public event Action? FingerUp;

    public event Action<Vector2>? Click;

    public event Action<Vector2>? DragStart;

    public event Action<Vector2>? DragUpdate;

    public event Action? DragStop;

    public event Action<Vector2, Vector2>? PinchStart;

    public event Action<Vector2, Vector2>? PinchUpdate;

    public event Action? PinchStop;

    /// <summary>Looks at the fingers of this frame.</summary>
    public void Detect(IReadOnlyList<Touch> touches)
    {
        for (var i = 0; i < touches.Count; i++)
        {
            var touch = touches[i];
            if (touch.Phase == TouchPhase.Began)
            {
                PutDown(touch);
            }
        }

        // Follow reads the first finger, so there must be one.
        if (_fingers.Count == 0)
        {
            return;
        }

        Follow(touches);
        // Backwards, because Lift removes the entry at i.
        for (var i = _fingers.Count - 1; i >= 0; i--)
        {
            var touch = Find(touches, _fingers[i]);
            if (touch is not { Phase: not TouchPhase.Ended })
            {
                // A finger that is cancelled or missing from the list is lifted too, but can't
                // click.
                Lift(i, isClick: touch is { IsCancelled: false });
            }
        }
    }

    private static Touch? Find(IReadOnlyList<Touch> touches, int id)
    {
        for (var i = 0; i < touches.Count; i++)
        {
            if (touches[i].Id == id)
            {
                return touches[i];
            }
        }

        return null;
    }

    private void PutDown(Touch touch)
    {
        // A finger turned away here stays unknown until it comes down again, even if a place
        // becomes free meanwhile.
        if (_fingers.Count >= 2 || !Follows(touch))
        {
            return;
        }

        _fingers.Add(touch.Id);
        if (_fingers.Count == 1)
        {
            (_gesture, _pressPosition, _pressTime) = (Gesture.Press, touch.Position, Clock.Current.UnscaledTime);
            _lastA = touch.Position;
            FingerDown?.Invoke(touch.Position);
            return;
        }

        // A drag is closed before the pinch opens; a mere press ends without an event, and can no
        // longer click.
        if (_gesture == Gesture.Drag)
        {
            DragStop?.Invoke();
        }

        (_gesture, _lastB) = (Gesture.Pinch, touch.Position);
        PinchStart?.Invoke(_lastA, _lastB);
    }

    private void Follow(IReadOnlyList<Touch> touches)
    {
        // A finger missing from this frame keeps its last place, so its loss doesn't look like a
        // movement.
        var a = Find(touches, _fingers[0])?.Position ?? _lastA;
        var b = _fingers.Count > 1 ? Find(touches, _fingers[1])?.Position ?? _lastB : _lastB;
        if (_gesture == Gesture.Press && BeginsDrag(a))
        {
            // The way that it took to tell a drag from a tap counts as well.
            (_gesture, _lastA) = (Gesture.Drag, _pressPosition);
            DragStart?.Invoke(_pressPosition);
        }

        // On the frame a drag starts, _lastA is the press position, so a finger that has moved
        // gets its first update at once, while a long press without movement gets none.
        if (_gesture == Gesture.Drag && a != _lastA)
        {
            DragUpdate?.Invoke(a);
        }
        else if (_gesture == Gesture.Pinch && (a != _lastA || b != _lastB))
        {
            PinchUpdate?.Invoke(a, b);
        }

        (_lastA, _lastB) = (a, b);
    }

    /// <summary>
    /// Each axis is measured against its own side of the screen. On 1000 by 2000 pixels with a
    /// threshold of 0.05, 60 pixels sideways are 0.06 and start a drag, but 60 upwards are 0.03 and
    /// don't.
    /// </summary>
    private bool BeginsDrag(Vector2 position) =>
        ((position - _pressPosition) / Screen.Size).Length() > settings.DragStartDistanceThresholdRelative
        || (settings.LongTapStartsDrag && Clock.Current.UnscaledTime - _pressTime > settings.ClickDurationThreshold);

    private void Lift(int index, bool isClick)
    {
        var (gesture, position) = (_gesture, _lastA);
        _fingers.RemoveAt(index);
        if (gesture == Gesture.Pinch)
        {
            PinchStop?.Invoke();
            if (_fingers.Count == 1)
            {
                // The other one goes on by itself.
                _lastA = index == 0 ? _lastB : _lastA;
                // No threshold applies again, and this finger can't end in a click.
                _gesture = Gesture.Drag;
                DragStart?.Invoke(_lastA);
                return;
            }
        }

        // Reset before the closing events, so the gesture that ended is read from the copy taken
        // above.
        _gesture = Gesture.None;
        if (gesture == Gesture.Drag)
        {
            DragStop?.Invoke();
        }
        else if (isClick && gesture == Gesture.Press && Clock.Current.UnscaledTime - _pressTime <= settings.ClickDurationThreshold)
        {
            Click?.Invoke(position);
        }

        FingerUp?.Invoke();
    }
}
