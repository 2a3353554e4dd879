namespace Core.ActionQueue;

/// <summary>
/// One run: an action, and those that were added to it while it ran. Whatever an action does wrong, the run goes on.
/// </summary>
internal sealed class ActionQueueExecutor(QueueAction first, Action terminate, Action complete)
{
    private readonly Queue<QueueAction> _queue = new([first]);
    private Action? _terminate = terminate;
    private Action? _complete = complete;
    private QueueAction? _action;
    private bool _isStarting;

    private bool HasEnded => _complete is null;

    public void Enqueue(QueueAction action) => _queue.Enqueue(action);

    public void Start()
    {
        // An action that ends at once comes back here from within; the loop around it then takes the next.
        if (_isStarting)
        {
            return;
        }

        _isStarting = true;
        while (_action is null && !HasEnded)
        {
            if (!_queue.TryDequeue(out var next))
            {
                End(_complete);
            }
            else if (!next.Disposed)
            {
                // Whoever was done with it before its turn came won't end it again.
                Start(next);
            }
        }

        _isStarting = false;
    }

    /// <summary>Breaks off the running action, and with it the run.</summary>
    public void Terminate()
    {
        _queue.Clear();
        try
        {
            _action?.Terminate();
        }
        catch (Exception error)
        {
            Log.Exception(error);
        }

        End(_terminate);
    }

    public override string ToString() => _action?.GetType().FullName ?? "Empty Executor";

    private void Start(QueueAction action)
    {
        _action = action;
        try
        {
            action.Execute(() => OnTerminated(action), () => OnCompleted(action));
            if (action.Executed || _action != action)
            {
                return;
            }

            Log.Error($"[ActionQueueExecutor] Execute: {action} never called its base!");
        }
        catch (Exception error)
        {
            Log.Exception(error, $"[ActionQueueExecutor] Execute: {action} failed: {error.Message}");
        }

        // Nobody else would end it.
        if (_action == action)
        {
            _action = null;
            action.Dispose();
        }
    }

    private void OnCompleted(QueueAction action)
    {
        if (_action != action)
        {
            Log.Error("[ActionQueueExecutor] Complete: already terminated!");
            return;
        }

        _action = null;
        Start();
    }

    private void OnTerminated(QueueAction action)
    {
        if (_action != action)
        {
            Log.Error("[ActionQueueExecutor] Terminate: already terminated!");
            return;
        }

        End(_terminate);
    }

    private void End(Action? callback)
    {
        _action = null;
        _queue.Clear();
        _terminate = null;
        _complete = null;
        callback?.Invoke();
    }
}
