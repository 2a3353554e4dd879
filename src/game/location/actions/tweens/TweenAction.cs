using Engine.Motion;

namespace Game.Location.Actions;

/// <summary>Leads a property of its target to another value.</summary>
public abstract class TweenAction<T> : TargetAction<T>
    where T : class
{
    /// <summary>In seconds; at 0 the end value is there at once.</summary>
    public float Duration { get; init; }

    /// <summary>What becomes of the motion, and of whoever waits for it, when the run is cancelled.</summary>
    public TweenCancelBehaviour TweenCancelBehaviour { get; init; }

    protected abstract Tween Start(T target);

    protected override Flow OnExecute(T target, CancellationToken token) => Run(target, token);

    protected Flow Run(T target, CancellationToken token)
    {
        var tween = Start(target);
        if (Duration <= 0)
        {
            tween.Kill(complete: true);
        }

        return tween.ToFlow(token, TweenCancelBehaviour);
    }
}
