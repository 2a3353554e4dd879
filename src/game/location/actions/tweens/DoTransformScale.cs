using System.Numerics;
using Engine.Motion;

namespace Game.Location.Actions;

/// <summary>Lets an object grow or shrink. What else moves it is taken back, but for other actions of this kind.</summary>
public sealed class DoTransformScale : SharedTweenAction<DoTransformScale, Transform>
{
    public Vector3? StartValue { get; init; }

    public Vector3 EndValue { get; init; } = Vector3.One;

    public Curve? AnimationCurve { get; init; }

    /// <summary>Given for width or height, each of the two follows its own curve.</summary>
    public Curve? XAnimationCurve { get; init; }

    public Curve? YAnimationCurve { get; init; }

    protected override Tween Start(Transform target)
    {
        RunningTweens.Current.TakeBack(target);
        target.LocalScale = StartValue ?? target.LocalScale;
        var scale = new Engine.Motion.Sequence();
        if (XAnimationCurve is null && YAnimationCurve is null)
        {
            scale.Append(target.ScaleTo(EndValue, Duration).With(AnimationCurve));
        }
        else
        {
            scale.Append(target.ScaleXTo(EndValue.X, Duration).With(XAnimationCurve));
            scale.Join(target.ScaleYTo(EndValue.Y, Duration).With(YAnimationCurve));
        }

        return scale.WithTarget(target.SceneObject);
    }
}
