/*
 * Places the bubble beside its target and keeps it on the screen. Place chooses a side, sets the
 * pivot and position of Root and stores the aimed point in _position; LateUpdate repeats this
 * while the model asks for it. BeforeDraw then pushes the body back inside the area and, if it had
 * to move, lets Aim slide the arrow towards the target. While _position is null, BeforeDraw does
 * nothing.
 */
using System.Numerics;

namespace Core.UI.Tooltips;

public sealed partial class Tooltip : ILateUpdate, IBeforeDraw
{
    // Within these shares of the screen's width there is room for a tooltip above or below.
    private const float MiddleFrom = 0.2f;
    private const float MiddleTo = 0.8f;

    private RectTransform _arrowLeft = null!;
    private RectTransform _arrowTop = null!;
    private RectTransform _arrowRight = null!;
    private RectTransform _arrowBottom = null!;
    private float _arrowOffset = 100;
    private RectTransform _arrow = null!;

    // The point that the tooltip points at, on the screen. The map may move on below it.
    private Vector2? _position;
    /// <summary>
    /// Limits the error below to one entry per use, since the check runs before each draw;
    /// Initialize resets it.
    /// </summary>
    private bool _isTooLarge;

    private RectTransform Area => SceneObject.Rect;

    void ILateUpdate.LateUpdate()
    {
        // Once hiding has begun, the shrinking motion moves Root, and placing it again would undo
        // that.
        if (Model is { Parameters.UpdatePosition: true, HideInitiation.IsCompleted: false })
        {
            Place();
        }
    }

    void IBeforeDraw.BeforeDraw()
    {
        if (_position is not { } target)
        {
            return;
        }

        var area = Area.Rect;
        var body = Root.Rect.Transform(Matrix3x2.CreateScale(Root.LocalScale.X) * Matrix3x2.CreateTranslation(BodyPlace));
        // A body as large as the area leaves the clamp below no valid range, as its upper bound
        // could fall under its lower one.
        if (body.Size.X >= area.Size.X || body.Size.Y >= area.Size.Y)
        {
            if (!_isTooLarge)
            {
                _isTooLarge = true;
                Log.Error("Cant fully contain tooltip on screen, position is not updated");
            }

            return;
        }

        // Clamps the lower left corner. In an area from 0 to 1000, a body 300 wide at 800 goes to
        // 700, so Root moves by -100.
        var inside = Vector2.Clamp(body.Min, area.Min, area.Max - body.Size);
        if (inside != body.Min)
        {
            Root.LocalPosition = new Vector3(BodyPlace + inside - body.Min, 0);
            Aim(target);
        }
    }

    private Vector2 BodyPlace => new(Root.LocalPosition.X, Root.LocalPosition.Y);

    private void Place()
    {
        var target = TargetBounds();
        // A target centred at (300, 900) in a 1000 by 1000 area gives (0.3, 0.9), so Auto becomes
        // Below and the bubble hangs from the target's lower edge.
        var side = Resolve(Model.Parameters.Position, (target.Center - Area.Rect.Min) / Area.Rect.Size);
        (_arrow, var pivot) = side switch
        {
            TooltipPosition.Above => (_arrowBottom, new Vector2(0.5f, 0)),
            TooltipPosition.Below => (_arrowTop, new Vector2(0.5f, 1)),
            TooltipPosition.Left => (_arrowRight, new Vector2(1, 0.5f)),
            TooltipPosition.Right => (_arrowLeft, new Vector2(0, 0.5f)),
            _ => throw new ArgumentException($"Unexpected position: {side}"),
        };

        // The body's pivot is where its arrow begins, opposite to where the target has its own edge.
        var position = target.Min + (target.Size * (Vector2.One - pivot));
        _position = position;
        foreach (var arrow in (ReadOnlySpan<RectTransform>)[_arrowLeft, _arrowTop, _arrowRight, _arrowBottom])
        {
            arrow.SceneObject.SetActive(ReferenceEquals(arrow, _arrow));
        }

        // Aim runs only when the body is pushed, so an earlier shift must be cleared here.
        _arrow.AnchoredPosition = Vector2.Zero;
        Root.Pivot = pivot;
        Root.LocalPosition = new Vector3(position, 0);
    }

    /// <summary>Moves the arrow along its edge towards the target, but not into a corner.</summary>
    private void Aim(Vector2 target)
    {
        // The bubble starts at scale zero, which the next step would divide by.
        if (Root.LocalScale.X <= 0)
        {
            return;
        }

        var way = (target - BodyPlace) / Root.LocalScale.X;
        var fromMiddle = way - Root.Rect.Center;
        // A body 400 wide with an offset of 100 lets the arrow move 100 either way; a small body
        // gives zero, not a negative limit.
        var limit = Vector2.Max(Vector2.Zero, (Root.Size / 2) - new Vector2(_arrowOffset));
        _arrow.AnchoredPosition = Vector2.Clamp(fromMiddle, -limit, limit)
            * (_arrow == _arrowTop || _arrow == _arrowBottom ? Vector2.UnitX : Vector2.UnitY);
    }

    private Bounds TargetBounds()
    {
        var target = Model.Parameters.Target;
        Matrix3x2.Invert(Area.ToWorld, out var toArea);
        // A target without a rectangle counts as a point of no size.
        return target is RectTransform rect
            ? rect.Rect.Transform(rect.ToWorld * toArea)
            : new Bounds(Vector2.Zero, Vector2.Zero).Transform(target.ToWorld * toArea);
    }

    /// <summary>Chooses the side for a target at this place of the screen, from (0, 0) lower left to (1, 1).</summary>
    private static TooltipPosition Resolve(TooltipPosition position, Vector2 place) => position switch
    {
        TooltipPosition.Auto when place.X is > MiddleFrom and < MiddleTo => Resolve(TooltipPosition.AutoVertical, place),
        TooltipPosition.Auto => Resolve(TooltipPosition.AutoHorizontal, place),
        TooltipPosition.AutoVertical => place.Y > 0.5f ? TooltipPosition.Below : TooltipPosition.Above,
        TooltipPosition.AutoHorizontal => place.X > 0.5f ? TooltipPosition.Left : TooltipPosition.Right,
        _ => position,
    };
}
