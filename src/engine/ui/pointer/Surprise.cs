using System.Numerics;
using Engine.Input;
using Engine.Scenes;

namespace Engine.Ui;

/// <summary>
/// Knows when something else came under a hand that rests: a window, a panel, the next place. A press there just after it
/// was meant for what lay there before, so that the second half of a double-click presses nothing new.
/// </summary>
internal sealed class Surprise(Func<Vector2, Graphic?> findAt)
{
    // Nobody sees something new and decides to press it within this time.
    private const double Moment = 0.3;

    // Nobody reads a price and decides to pay it within this time. Whoever taps on and on does so only when they rest for so long.
    private const double Rest = 0.6;

    // How far a hand trembles while it clicks twice, in units of the canvas.
    private const float Tremble = 17;

    private static readonly object s_deafElement = new();

    private Vector2 _hand;
    private Graphic? _under;
    private object? _pressed;
    private Vector2 _place;
    private double _time = double.NegativeInfinity;
    private Vector2 _tapped;
    private double _lastTap = double.NegativeInfinity;
    private bool _hasComeBetweenTaps;

    /// <summary>
    /// Looks, once a frame, whether something came under the hand. What a hand moves to is no surprise, and neither is
    /// what glides past below it.
    /// </summary>
    public void Watch(Vector2 hand)
    {
        var under = findAt(_hand);
        if (FindPressed(under) != _pressed && (HasAppeared(under) || HasGone(_under)))
        {
            Happen();
        }

        _under = hand == _hand ? under : findAt(hand);
        _pressed = FindPressed(_under);
        _hand = hand;
    }

    /// <summary>An element that stays means something new from now on, as if it had just appeared.</summary>
    public void Renew(Transform element)
    {
        for (var place = _under?.Transform; place is not null; place = place.Parent)
        {
            if (place == element)
            {
                Happen();
            }
        }
    }

    /// <summary>
    /// Whether a finger came down on what had just appeared there. What costs something also has to have been there for longer,
    /// and doesn't hear who goes on tapping where it has come.
    /// </summary>
    public bool Meets(Touch touch)
    {
        var isCostly = IsCostly(findAt(touch.Position));
        return (touch.Seen < _time + (isCostly ? Rest : Moment) && IsNear(touch, _place))
            || (isCostly && _hasComeBetweenTaps && GoesOnTapping(touch));
    }

    /// <summary>Remembers each finger that has come down.</summary>
    public void Note(Touch touch)
    {
        _hasComeBetweenTaps &= GoesOnTapping(touch);
        (_tapped, _lastTap) = (touch.Position, touch.Seen);
    }

    private void Happen() => (_place, _time, _hasComeBetweenTaps) = (_hand, Clock.Current.RealTime, true);

    private bool GoesOnTapping(Touch touch) => touch.Seen < _lastTap + Rest && IsNear(touch, _tapped);

    private static bool IsNear(Touch touch, Vector2 place) =>
        Vector2.Distance(touch.Position, place) < Tremble * CanvasSpace.PixelsPerUnit;

    private static bool IsCostly(Graphic? under) =>
        PointerDispatch.FindHandler(under?.SceneObject, static c => c is Button { IsCostly: true }) is not null;

    private static bool HasAppeared(Graphic? graphic) =>
        graphic is not null && Clock.Current.RealTime - graphic.ShownSince < Moment;

    private static bool HasGone(Graphic? graphic) =>
        graphic is not null && (!graphic.IsActiveAndEnabled || !CanvasGroup.BlocksPointerAt(graphic.Transform));

    // Without any element there is the map, which can be pressed as well.
    private static object? FindPressed(Graphic? under) =>
        under is null ? null : Press.FindPressed(under.SceneObject) ?? s_deafElement;
}
