/*
 * Aims a flight step at a point on the line from the source towards the projectile's parent, a
 * random distance along it that isn't capped at the middle. Without a parent the direction is
 * zero, so the point is the source itself.
 */
using Core.Common.Collections;
using Game.Lerp;

namespace Game.FlyItems;

/// <summary>Is pushed some way towards the middle of what it flies in.</summary>
public sealed class CenterVelocityAnimation : IAnimationData
{
    public LerpAnimation? Animation { get; init; }

    public float Delay { get; init; }

    public bool FixedDelay { get; init; }

    public RangeFloat RandomRange { get; init; } = new();

    public ILerpAnimatorTarget GetTarget(Transform projectile, ILerpAnimatorTarget source)
    {
        var start = source.Position;
        var middle = projectile.Parent?.Position ?? start;
        return new LerpAnimatorPointTarget(start + (Directions.From(start, middle) * RandomRange.Random()));
    }
}
