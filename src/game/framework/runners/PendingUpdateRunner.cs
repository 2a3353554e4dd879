namespace Core.Common;

/// <summary>
/// Keeps only the latest waiting action, so that a burst of updates becomes one. Whoever waits for an older action, also
/// for one that still runs, is released as cancelled.
/// </summary>
public sealed class PendingUpdateRunner : AsyncRunner
{
    private ActionData? _latest;
    private ActionData? _pendingAction;

    protected override void RunAction(ActionData data)
    {
        var outdated = _latest;
        _latest = data;
        _pendingAction = data;
        outdated?.Cancel();
    }

    protected override ActionData? TakeNext()
    {
        var next = _pendingAction;
        _pendingAction = null;
        return next;
    }

    protected override void TerminateInternal() => TakeNext()?.Cancel();
}
