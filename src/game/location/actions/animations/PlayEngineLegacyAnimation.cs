using Engine.Assets;
using Engine.Motion;

namespace Game.Location.Actions;

/// <summary>Plays a time line to its end, or shows its last picture at once. Played backward, it ends at its first one.</summary>
public sealed class PlayEngineLegacyAnimation : TargetAction<Timeline>
{
    /// <summary>What moves; without one, what the time line shows already.</summary>
    [field: Needed]
    public SkeletonAnimation? AnimationClip { get; init; }

    public bool ForcePlayAnimation { get; init; }

    /// <summary>1 as drawn, below 0 backward.</summary>
    public float AnimationSpeed { get; init; } = 1;

    // A thing of the map gets its time line with the first clip.
    protected override IReadOnlyList<Timeline> FindTargets(Living context) => AnimationClip is null
        ? []
        : [.. ActionRun.FindTargets<Transform>(context).Select(body => body.Parent!.SceneObject.GetOrAdd<Timeline>())];

    protected override Flow OnExecute(Timeline target, CancellationToken token)
    {
        if (AnimationClip is not null)
        {
            target.Draw(AnimationClip);
        }

        target.Speed = AnimationSpeed;
        var (start, end) = AnimationSpeed < 0 ? (target.Length, 0f) : (0f, target.Length);
        if (ForcePlayAnimation)
        {
            target.Stop();
            target.Time = end;
            target.Evaluate();
            return Flow.Completed;
        }

        target.Time = start;
        target.Play();
        return Flow.WaitUntil(() => !target.IsAlive() || !target.IsPlaying, token);
    }
}
