namespace Game.Location.Actions;

/// <summary>One after the other. The first that fails or is cancelled ends all.</summary>
public sealed class Sequence : IAction
{
    public IReadOnlyList<IAction> Actions { get; init; } = [];

    public async Flow Execute(Living? context, CancellationToken token = default)
    {
        using var run = ActionRun.Link(context, token);
        foreach (var action in Actions)
        {
            await action.Execute(context, run.Token);
        }
    }
}
