/*
 * Loops a scale animation that a curve shapes. RunAnim calls Reset first, so that a second run
 * replaces the tween instead of adding another.
 */
using System.Numerics;
using Engine.Motion;

namespace Game.Merge.Animations;

/// <summary>The item grows and shrinks as the curve says.</summary>
public sealed class MergeItemBounceAnimation(Transform transform, float duration, Curve scaleCurve) : BaseMergeItemAnim
{
    private Tween? _tween;

    public override MergeItemAnimationState State => MergeItemAnimationState.Bounce;

    public override void RunAnim()
    {
        Reset();
        if (duration > 0)
        {
            // The value runs evenly from 0 to 1, so the curve alone sets the pace.
            _tween = Tween.Value(0f, 1f, duration, value => transform.LocalScale = new Vector3(scaleCurve.Evaluate(value)))
                .With(Ease.Linear)
                .Repeat(-1)
                .LiveWith(transform.SceneObject);
        }
    }

    public override void Reset()
    {
        _tween?.Kill();
        transform.LocalScale = Vector3.One;
    }
}
