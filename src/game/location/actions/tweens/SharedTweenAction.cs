namespace Game.Location.Actions;

/// <summary>A motion that may stand in a config, so that several actions share it.</summary>
public abstract class SharedTweenAction<TAction, T> : TweenAction<T>
    where TAction : SharedTweenAction<TAction, T>, new()
    where T : class
{
    /// <summary>The config: all but the target comes from it.</summary>
    public ExposedParameters<TAction>? ExposedParameters { get; init; }

    protected override Flow OnExecute(T target, CancellationToken token) =>
        ExposedParameters is { Parameters: var shared } ? shared.Run(target, token) : Run(target, token);
}
