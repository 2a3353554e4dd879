using System.Numerics;
using Core.Common.Extensions;
using Engine.Motion;
using Engine.Ui;

namespace Core.UI.Extensions;

public static class ScrollRectExtensions
{
    /// <summary>Scrolls to a place, from (0, 0) to (1, 1).</summary>
    public static ValueTween ScrollTo(this ScrollView view, Vector2 place, float duration) => Tween.Property(
        view, static scrolled => scrolled.NormalizedPosition, static (scrolled, position) => scrolled.NormalizedPosition = position, place, duration);

    /// <summary>
    /// Scrolls an element into the middle of the view, as far as the ends allow: at once, or in some seconds. A view that
    /// scrolls both ways scrolls sideways only.
    /// </summary>
    public static Flow ScrollToCenter(this ScrollView view, RectTransform target, float duration = 0)
    {
        var end = view.PositionThatCenters(target);
        if (view.IsHorizontal)
        {
            end.Y = view.NormalizedPosition.Y;
        }

        if (duration > 0)
        {
            return view.ScrollTo(end, duration).ToFlow();
        }

        view.NormalizedPosition = end;
        return Flow.Completed;
    }

    /// <summary>A way in the view as a share of all the way that the content can scroll; 0 if it can't.</summary>
    public static float NormalizeScrollDistance(this ScrollView view, Axis axis, float distance)
    {
        var hidden = (view.Content.TransformBoundsTo(view.Viewport).Size - view.Viewport.Size)[(int)axis];
        return hidden > 0 ? distance / hidden : 0;
    }
}
