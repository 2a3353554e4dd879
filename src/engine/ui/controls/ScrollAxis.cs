using Engine.Scenes;

namespace Engine.Ui;

/// <summary>The movement of a scroll view's content in one direction.</summary>
internal sealed class ScrollAxis(Axis axis)
{
    // Share of the speed that is left after a second of coasting.
    private const float Coasting = 0.135f;

    // How fast content springs back: most of the way in a fifth of a second.
    private const float Spring = 14;

    private const float LeastVelocity = 8;

    // What sums of sizes are off by.
    private const float Nothing = 0.01f;

    private readonly int _part = (int)axis;
    private float _lastPosition;

    public float Velocity { get; set; }

    /// <summary>From 0, left or bottom, to 1, right or top. Content that fits in lies at its beginning.</summary>
    public float Normalized(RectTransform content, RectTransform view) => NormalizedAfter(0, content, view, isLimited: false);

    /// <summary>The same after a movement, within the ends.</summary>
    public float NormalizedAfter(float way, RectTransform content, RectTransform view, bool isLimited = true)
    {
        var (low, high) = Overhang(content, view);
        var hidden = low + high;
        if (hidden <= 0)
        {
            return axis == Axis.Horizontal ? 0 : 1;
        }

        var position = (low - way) / hidden;
        return isLimited ? Math.Clamp(position, 0, 1) : position;
    }

    /// <summary>The movement that leads to a normalised position.</summary>
    public float WayTo(float normalized, RectTransform content, RectTransform view)
    {
        var (low, high) = Overhang(content, view);
        var hidden = low + high;
        return hidden <= 0 ? 0 : low - (normalized * hidden);
    }

    /// <summary>How much of a wished movement is made: beyond an end less and less, or none.</summary>
    public float Pull(float way, RectTransform content, RectTransform view, ScrollLimit limit)
    {
        var back = WayBack(content, view, way);
        if (limit == ScrollLimit.None || back == 0)
        {
            return way;
        }

        var yielding = limit == ScrollLimit.Clamped ? 0 : Yield(-back, view.Size[_part]);
        return way + back + yielding;
    }

    /// <summary>The movement of one frame without a finger's help.</summary>
    public float Coast(float step, bool isDragging, RectTransform content, RectTransform view, ScrollLimit limit)
    {
        var position = content.AnchoredPosition[_part];
        if (isDragging)
        {
            var current = step > 0 ? (position - _lastPosition) / step : 0;
            Velocity += (current - Velocity) * Math.Min(1, step * 12);
            _lastPosition = position;
            return 0;
        }

        var way = 0f;
        var back = limit == ScrollLimit.None ? 0 : WayBack(content, view, 0);
        if (back != 0 && limit == ScrollLimit.Clamped)
        {
            way = back;
            Velocity = 0;
        }
        else if (back != 0)
        {
            way = SpringBack(back, step);
        }
        else if (Velocity != 0)
        {
            Velocity *= MathF.Pow(Coasting, step);
            Velocity = Math.Abs(Velocity) < LeastVelocity ? 0 : Velocity;
            way = Velocity * step;
            if (limit == ScrollLimit.Clamped)
            {
                way = Pull(way, content, view, limit);
            }
        }

        _lastPosition = position + way;
        return way;
    }

    private static float Yield(float beyond, float viewSize) =>
        viewSize <= 0 ? 0 : beyond / (1 + (Math.Abs(beyond) / (viewSize * 0.55f)));

    // A critically damped spring, solved exactly, so that a slow frame can't shake it.
    private float SpringBack(float back, float step)
    {
        var drive = Velocity - (Spring * back);
        var decay = MathF.Exp(-Spring * step);
        var rest = (-back + (drive * step)) * decay;
        Velocity = (drive * decay) - (Spring * rest);
        if (Math.Abs(rest) < 0.5f && Math.Abs(Velocity) < LeastVelocity)
        {
            Velocity = 0;
            return back;
        }

        return back + rest;
    }

    // The way from where the content would be after a movement to the nearest place within the ends.
    private float WayBack(RectTransform content, RectTransform view, float way)
    {
        var (low, high) = Overhang(content, view);
        low -= way;
        high += way;
        return low < -Nothing ? low : high < -Nothing ? -high : 0;
    }

    // How far the content reaches beyond the lower and the upper end of the view. What is smaller than the view counts
    // as filling it, with the free room where its pivot is not.
    private (float Low, float High) Overhang(RectTransform content, RectTransform view)
    {
        var (position, scale) = axis == Axis.Horizontal
            ? (content.LocalPosition.X, content.LocalScale.X)
            : (content.LocalPosition.Y, content.LocalScale.Y);
        var rect = content.Rect;
        var viewRect = view.Rect;
        var low = viewRect.Min[_part] - (position + (rect.Min[_part] * scale));
        var high = position + (rect.Max[_part] * scale) - viewRect.Max[_part];
        var free = -(low + high);
        return free <= 0 ? (low, high) : (low + (free * content.Pivot[_part]), high + (free * (1 - content.Pivot[_part])));
    }
}
