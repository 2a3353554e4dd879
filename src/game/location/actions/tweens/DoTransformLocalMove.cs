using System.Numerics;
using Engine.Motion;

namespace Game.Location.Actions;

/// <summary>Moves an object within its parent. What else moves it is taken back.</summary>
public sealed class DoTransformLocalMove : SharedTweenAction<DoTransformLocalMove, Transform>
{
    public Vector3 EndValue { get; init; }

    /// <summary>Whether <see cref="EndValue"/> counts from where the object is.</summary>
    public bool Relative { get; init; }

    protected override Tween Start(Transform target)
    {
        RunningTweens.Current.TakeBack(target);
        var move = target.MoveLocalTo(EndValue, Duration);
        return Relative ? move.Relative() : move;
    }
}
