using System.Numerics;
using Engine.Input;
using Engine.Scenes;

namespace Engine.Ui;

/// <summary>
/// Knows when something else came under a hand that rests: a window, a panel, the next place. A press there just after it
/// was meant for what lay there before, so that the second half of a double-click presses nothing new.
/// </summary>
internal sealed class Surprise(Func<Vector2, SceneObject?> findAt)
{
    // Nobody sees something new and decides to press it within this time.
    private const double Moment = 0.3;

    // How far a hand trembles while it clicks twice, in units of the canvas.
    private const float Tremble = 17;

    private Vector2 _hand;
    private SceneObject? _under;
    private Vector2 _place;
    private double _time = double.NegativeInfinity;

    /// <summary>Looks, once a frame, whether something came under the hand. What a hand moves to is no surprise.</summary>
    public void Watch(Vector2 hand)
    {
        var under = FindPressed(_hand);
        if (!ReferenceEquals(under, _under))
        {
            (_place, _time) = (_hand, Clock.Current.RealTime);
        }

        _under = hand == _hand ? under : FindPressed(hand);
        _hand = hand;
    }

    /// <summary>Whether a finger came down on what had just appeared there.</summary>
    public bool Meets(Touch touch) =>
        touch.Seen < _time + Moment && Vector2.Distance(touch.Position, _place) < Tremble * CanvasSpace.PixelsPerUnit;

    private SceneObject? FindPressed(Vector2 place) => Press.FindPressed(findAt(place));
}
