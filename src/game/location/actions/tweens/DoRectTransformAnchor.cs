using System.Numerics;
using Engine.Motion;

namespace Game.Location.Actions;

/// <summary>Moves the lower left corner of where an element is held within its parent.</summary>
public sealed class DoRectTransformAnchorMin : TweenAction<RectTransform>
{
    public Vector2? StartValue { get; init; }

    public Vector2 EndValue { get; init; }

    protected override Tween Start(RectTransform target)
    {
        target.AnchorMin = StartValue ?? target.AnchorMin;
        return Tween.Property(
            target, static rect => rect.AnchorMin, static (rect, anchor) => rect.AnchorMin = anchor, EndValue, Duration);
    }
}

/// <summary>Moves the upper right corner of where an element is held within its parent.</summary>
public sealed class DoRectTransformAnchorMax : TweenAction<RectTransform>
{
    public Vector2? StartValue { get; init; }

    public Vector2 EndValue { get; init; }

    protected override Tween Start(RectTransform target)
    {
        target.AnchorMax = StartValue ?? target.AnchorMax;
        return Tween.Property(
            target, static rect => rect.AnchorMax, static (rect, anchor) => rect.AnchorMax = anchor, EndValue, Duration);
    }
}
