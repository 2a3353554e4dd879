using Engine.Motion;

namespace Game.Location.Actions;

/// <summary>Plays a time line to its end, or shows its last picture at once.</summary>
public sealed class PlayEngineLegacyAnimation : TargetAction<Timeline>
{
    public bool ForcePlayAnimation { get; init; }

    protected override Flow OnExecute(Timeline target, CancellationToken token)
    {
        if (ForcePlayAnimation)
        {
            target.Stop();
            target.Time = target.Length;
            target.Evaluate();
            return Flow.Completed;
        }

        target.Time = 0;
        target.Play();
        return Flow.WaitUntil(() => !target.IsAlive() || !target.IsPlaying, token);
    }
}
