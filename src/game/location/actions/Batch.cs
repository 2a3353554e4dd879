namespace Game.Location.Actions;

/// <summary>All together. The first that fails or is cancelled ends the wait for them, and the others go on.</summary>
public sealed class Batch : IAction
{
    public IReadOnlyList<IAction> Actions { get; init; } = [];

    public async Flow Execute(Living? context, CancellationToken token = default)
    {
        using var run = ActionRun.Link(context, token);
        await Flow.WhenAll(Actions.Select(action => action.Execute(context, run.Token)));
    }
}
