using Core.Common;

namespace Game.Location.Actions;

/// <summary>
/// A single action. It can ask for services with <see cref="InjectAttribute"/>, and keeps nothing of a run, since the
/// same one may run several times at once.
/// </summary>
public abstract class Action : IAction
{
    public async Flow Execute(Living? context, CancellationToken token = default)
    {
        ContainerContext.Instance.Inject(this);
        using var run = ActionRun.Link(context, token);
        try
        {
            await OnExecute(context, run.Token);
        }
        catch (Exception error) when (error is not OperationCanceledException)
        {
            throw ActionRun.Failure("Operation execution exception", context, error);
        }
    }

    protected abstract Flow OnExecute(Living context, CancellationToken token);
}
