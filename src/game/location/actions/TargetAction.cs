namespace Game.Location.Actions;

/// <summary>Does something to one object or component. Where that is missing, the action ends as cancelled.</summary>
public abstract class TargetAction<T> : Action, ITargetAction
    where T : class
{
    public T? Target { get; init; }

    bool ITargetAction.HasTarget => Target is not null;

    protected override Flow OnExecute(CancellationToken token) =>
        Target is null or Living { IsDestroyed: true } or Transform { IsDestroyed: true }
            ? Flow.FromCanceled(token)
            : OnExecute(Target, token);

    protected abstract Flow OnExecute(T target, CancellationToken token);
}

internal interface ITargetAction
{
    bool HasTarget { get; }
}
