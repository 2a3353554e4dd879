/*
 * Aims a flight step at a random offset from the source, with x and y drawn separately from their
 * ranges and z kept, so that repeated calls scatter the projectiles.
 */
using System.Numerics;
using Core.Common.Collections;
using Game.Lerp;

namespace Game.FlyItems;

/// <summary>Drops somewhere around the start.</summary>
public sealed class DropAnimation : IAnimationData
{
    public LerpAnimation? Animation { get; init; }

    public float Delay { get; init; }

    public bool FixedDelay { get; init; }

    public RangeFloat DropRangeX { get; init; } = new();

    public RangeFloat DropRangeY { get; init; } = new();

    public ILerpAnimatorTarget GetTarget(ILerpAnimatorTarget source) =>
        new LerpAnimatorPointTarget(source.Position + new Vector3(DropRangeX.Random(), DropRangeY.Random(), 0));
}
