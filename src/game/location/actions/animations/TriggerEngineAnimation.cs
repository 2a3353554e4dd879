/*
 * Sets a trigger, then holds the run for Duration seconds; the wait is fixed and doesn't follow
 * the animation's real length.
 */
using Engine.Motion;

namespace Game.Location.Actions;

/// <summary>Sets a trigger and waits some seconds.</summary>
public sealed class TriggerEngineAnimation : TargetAction<Animator>
{
    public string TriggerName { get; init; } = "";

    public float Duration { get; init; }

    protected override Flow OnExecute(Animator target, CancellationToken token)
    {
        target.SetTrigger(TriggerName);
        return Flow.Delay(Duration, token);
    }
}
