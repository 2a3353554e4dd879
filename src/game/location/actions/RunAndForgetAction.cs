namespace Game.Location.Actions;

/// <summary>Starts an action and doesn't wait for it.</summary>
public sealed class RunAndForgetAction : IAction
{
    public IAction? Action { get; init; }

    public Flow Execute(Living? context, CancellationToken token = default)
    {
        Action?.Execute(context, token).SafeForget();
        return Flow.Completed;
    }
}
