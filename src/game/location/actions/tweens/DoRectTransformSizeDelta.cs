using System.Numerics;
using Engine.Motion;

namespace Game.Location.Actions;

/// <summary>Lets an element grow or shrink; the layouts around it follow.</summary>
public sealed class DoRectTransformSizeDelta : TweenAction<RectTransform>
{
    public Vector2 EndValue { get; init; }

    public Ease Ease { get; init; } = Ease.Linear;

    protected override Tween Start(RectTransform target) => target.SizeTo(EndValue, Duration).With(Ease);
}
