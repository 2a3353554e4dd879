/*
 * Tweens the preferred width and height of a layout element together, as one vector.
 */
using System.Numerics;
using Engine.Motion;
using Engine.Ui;

namespace Game.Location.Actions;

/// <summary>Lets an element ask its layout for more or less room.</summary>
public sealed class DoLayoutElementPreferredSize : TweenAction<LayoutElement>
{
    public Vector2 EndValue { get; init; }

    public Curve? AnimationCurve { get; init; }

    protected override Tween Start(LayoutElement target) =>
        Tween.Property(target, GetSize, SetSize, EndValue, Duration).With(AnimationCurve);

    /// <summary>
    /// An axis without a preferred size counts as 0, so it grows from nothing toward EndValue.
    /// </summary>
    private static Vector2 GetSize(LayoutElement element) =>
        new(element.Width.Preferred ?? 0, element.Height.Preferred ?? 0);

    private static void SetSize(LayoutElement element, Vector2 size)
    {
        // Only Preferred is replaced; the other settings of the axis are copied over unchanged.
        element.Width = element.Width with { Preferred = size.X };
        element.Height = element.Height with { Preferred = size.Y };
    }
}
