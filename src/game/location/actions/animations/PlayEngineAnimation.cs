using Engine.Motion;

namespace Game.Location.Actions;

/// <summary>Plays a state and waits for its event.</summary>
public sealed class PlayEngineAnimation : TargetAction<AnimatorController>
{
    public string StateName { get; init; } = "";

    public string EventName { get; init; } = "";

    public int Layer { get; init; }

    /// <summary>Whether nobody waits.</summary>
    public bool Instant { get; init; }

    // A thing of the map gets one with the first action that needs it.
    protected override IReadOnlyList<AnimatorController> FindTargets(Living context) =>
        [.. ActionRun.FindTargets<Animator>(context).Select(animator => animator.SceneObject.GetOrAdd<AnimatorController>())];

    protected override Flow OnExecute(AnimatorController target, CancellationToken token)
    {
        if (!Instant)
        {
            return target.PlayAnimation(StateName, EventName, Layer, token);
        }

        target.PlayAnimation(StateName, Layer);
        return Flow.Completed;
    }
}
