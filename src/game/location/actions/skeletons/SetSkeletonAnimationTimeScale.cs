/*
 * Sets the time scale of a figure in one step; the value outlasts the run, since nothing here puts
 * it back.
 */
using SkeletonAnimation = Engine.Motion.Skeleton;

namespace Game.Location.Actions.Skeleton;

/// <summary>Lets a figure move faster or slower.</summary>
public sealed class SetSkeletonAnimationTimeScale : TargetAction<SkeletonAnimation>
{
    public float TimeScale { get; init; } = 1;

    protected override Flow OnExecute(SkeletonAnimation target, CancellationToken token)
    {
        target.TimeScale = TimeScale;
        return Flow.Completed;
    }
}
