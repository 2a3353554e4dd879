namespace Core.Common;

/// <summary>Runs every action, in the order in which they came.</summary>
public sealed class ActionQueueRunner : AsyncRunner
{
    private readonly Queue<ActionData> _queue = [];

    protected override void RunAction(ActionData data) => _queue.Enqueue(data);

    protected override ActionData? TakeNext() => _queue.TryDequeue(out var data) ? data : null;

    protected override void TerminateInternal()
    {
        while (TakeNext() is { } data)
        {
            data.Cancel();
        }
    }
}
