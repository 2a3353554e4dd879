using System.Numerics;
using Engine.Motion;

namespace Game.Location.Actions;

/// <summary>Lets an object swell and swing back. An earlier punch is taken back, and nothing else.</summary>
public sealed class DoTransformPunchScale : TweenAction<Transform>
{
    private const int Id = 1576238104;

    public Vector3 Punch { get; init; }

    public int Vibrato { get; init; } = 10;

    public float Elasticity { get; init; } = 1;

    /// <summary>Rounds to play; -1 for ever.</summary>
    public int Loops { get; init; } = 1;

    protected override Tween Start(Transform target)
    {
        RunningTweens.Current.TakeBack(target, Id);
        return target.PunchScale(Punch, Duration, Vibrato, Elasticity).WithId(Id).Repeat(Loops);
    }
}
