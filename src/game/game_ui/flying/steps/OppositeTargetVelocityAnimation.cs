/*
 * Aims a flight step at a point a random length away from the source, in the direction of the
 * target turned by a random angle in degrees. If both lie on the same point, the push is zero.
 */
using System.Numerics;
using Core.Common.Collections;
using Game.Lerp;

namespace Game.FlyItems;

/// <summary>Is pushed some way at an angle to its target: around 180 degrees, it takes a run-up.</summary>
public sealed class OppositeTargetVelocityAnimation : IAnimationData
{
    public LerpAnimation? Animation { get; init; }

    public float Delay { get; init; }

    public bool FixedDelay { get; init; }

    public RangeFloat RandomAngle { get; init; } = new();

    public RangeFloat RandomLength { get; init; } = new();

    public ILerpAnimatorTarget GetTarget(ILerpAnimatorTarget source, ILerpAnimatorTarget target)
    {
        var start = source.Position;
        var push = Directions.From(start, target.Position) * RandomLength.Random();
        var (sin, cos) = MathF.SinCos(RandomAngle.Random() * (MathF.PI / 180));
        // Turns the push around the z axis only: (2, 0) becomes (0, 2) at 90 degrees and (-2, 0)
        // at 180.
        var turned = new Vector3((push.X * cos) - (push.Y * sin), (push.X * sin) + (push.Y * cos), push.Z);
        return new LerpAnimatorPointTarget(start + turned);
    }
}
