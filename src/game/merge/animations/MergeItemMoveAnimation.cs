/*
 * Moves an item out and back while scaling it, both in one repeating sequence. SetVectorMove must
 * come before RunAnim, which reads the direction as it builds the path; a later change shows only
 * after the next RunAnim.
 */
using System.Numerics;
using Engine.Motion;

namespace Game.Merge.Animations;

/// <summary>The item leans towards another one and back.</summary>
public sealed class MergeItemMoveAnimation(
    Transform transform, float duration, float magnitudeOffset, Curve scaleCurve, Curve easeMove) : BaseMergeItemAnim
{
    private Vector3 _vectorData;
    private Tween? _sequence;

    public override MergeItemAnimationState State => MergeItemAnimationState.Move;

    public void SetVectorMove(Vector3 direction) => _vectorData = direction;

    public override void RunAnim()
    {
        Reset();
        if (duration <= 0 || magnitudeOffset <= 0)
        {
            return;
        }

        // Reset has just set the position to zero, so this is the parent's origin: direction (1,
        // 0, 0) and offset 10 lead to (10, 0, 0) and back.
        var place = transform.LocalPosition;
        _sequence = new Sequence()
            .Append(transform.MoveLocalAlong([place, place + (_vectorData * magnitudeOffset), place], duration)
                .With(easeMove))
            .Join(Tween.Value(0f, 1f, duration, value => transform.LocalScale = new Vector3(scaleCurve.Evaluate(value)))
                .With(Ease.Linear))
            .Repeat(-1)
            .LiveWith(transform.SceneObject);
    }

    public override void Reset()
    {
        _sequence?.Kill();
        _sequence = null;
        transform.LocalScale = Vector3.One;
        transform.LocalPosition = Vector3.Zero;
    }
}
