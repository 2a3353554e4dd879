using Game.Location.Extensions;
using SkeletonAnimation = Engine.Motion.Skeleton;

namespace Game.Location.Actions.Skeleton;

/// <summary>
/// Plays an animation of a figure and waits for the end of one round. A looping one goes on after that; of several
/// looping ones, another is picked after each round until the run is cancelled.
/// </summary>
public class PlaySkeletonAnimation : TargetAction<SkeletonAnimation>
{
    private const float LongestWait = 600;

    public IReadOnlyList<string> AnimationNames { get; init; } = [];

    public bool Loop { get; init; }

    /// <summary>Whether the figure looks to the other side; it stays as it is if nothing is said.</summary>
    public bool? FlipX { get; init; }

    /// <summary>Goes on at the second at which the animation before stood, so that a walk turns into a run in step.</summary>
    public bool SaveTimestamp { get; init; }

    protected override async Flow OnExecute(SkeletonAnimation target, CancellationToken token)
    {
        using var run = ActionRun.Link(target, token);
        target.FlipX = FlipX ?? target.FlipX;
        do
        {
            await PlayOnce(target, run.Token);
        }
        while (Loop && AnimationNames.Count > 1);
    }

    private Flow PlayOnce(SkeletonAnimation target, CancellationToken token)
    {
        var time = target.TrackTime;
        if (!target.TrySetRandomAnimation(AnimationNames, Loop, out var duration))
        {
            return Flow.FromCanceled(token);
        }

        if (SaveTimestamp)
        {
            target.TrackTime = time;
        }

        return Flow.Delay(Math.Clamp(duration, 0, LongestWait), token);
    }
}

/// <summary>The same for a figure of the canvas.</summary>
public sealed class PlaySkeletonGraphicAnimation : PlaySkeletonAnimation;
