using Engine.Motion;
using Engine.Ui;

namespace Core.UI.Extensions;

public static class ScrollRectExtensions
{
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
            return Tween.Property(view, static v => v.NormalizedPosition, static (v, position) => v.NormalizedPosition = position, end, duration).ToFlow();
        }

        view.NormalizedPosition = end;
        return Flow.Completed;
    }
}
