using System.Numerics;
using Engine.Motion;

namespace Game.Location.Actions;

/// <summary>Slides an element to a distance from its anchor, or to another element.</summary>
public sealed class DoRectTransformAnchorPos : TweenAction<RectTransform>
{
    public Vector2? StartValue { get; init; }

    public Vector2 EndValue { get; init; }

    /// <summary>Takes the place of <see cref="EndValue"/>: the element goes as far from its anchor as this one.</summary>
    public RectTransform? TargetRectTransform { get; init; }

    /// <summary>The element goes to the same point of the screen as the other one, whatever their parents.</summary>
    public bool SwitchToRectTransform { get; init; }

    protected override Tween Start(RectTransform target)
    {
        target.AnchoredPosition = StartValue ?? target.AnchoredPosition;
        return target.SlideTo(GetEnd(target), Duration);
    }

    private Vector2 GetEnd(RectTransform target)
    {
        if (TargetRectTransform is not { IsDestroyed: false } other)
        {
            return EndValue;
        }

        if (!SwitchToRectTransform)
        {
            return other.AnchoredPosition;
        }

        var way = (target.Parent?.ToLocal(other.Position) ?? other.Position) - target.LocalPosition;
        return target.AnchoredPosition + new Vector2(way.X, way.Y);
    }
}
