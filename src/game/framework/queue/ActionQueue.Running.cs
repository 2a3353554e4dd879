using Core.Common;

namespace Core.ActionQueue;

public sealed partial class ActionQueue
{
    private bool _isStarting;
    private bool _isDue;

    // Actions that end at once ask for the next from within this loop, so that a long row of them needs no deep stack.
    private void StartWaiting()
    {
        if (_isStarting)
        {
            return;
        }

        _isStarting = true;
        while (_isDue && _executor is null && TakeNext() is { } action)
        {
            _isDue = false;
            _executor = new ActionQueueExecutor(action, OnTerminated, () => OnCompleted(action.Transient));
            _executor.Start();
        }

        _isStarting = false;
    }

    private void OnCompleted(bool transient)
    {
        _executed += transient ? 0 : 1;
        _executor = null;
        Execute();
    }

    private void OnTerminated() => _executor = null;

    private QueueAction? TakeNext()
    {
        while (Dequeue() is { } action)
        {
            if (Validate(action))
            {
                return action;
            }
        }

        return null;
    }

    // Once a visit has had its share, what else waits is dropped, except in the groups without a limit.
    private QueueAction? Dequeue()
    {
        while (_collection.Count > 0)
        {
            var (key, group) = _collection.First();
            if (group.Dequeue() is not { } action)
            {
                _collection.Remove(key);
            }
            else if (group.Limitless || _executed < _executionLimit)
            {
                return action;
            }
        }

        return null;
    }

    private static bool Validate(QueueAction? action)
    {
        if (action is null)
        {
            Log.Error("[ActionQueue] Validate: action is NULL!");
            return false;
        }

        if (action.Disposed)
        {
            Log.Error($"[ActionQueue] Validate: {action} - ({action.GetType()}) is DISPOSED!");
            return false;
        }

        try
        {
            ContainerContext.Instance.Inject(action);
            if (action.Valid)
            {
                return true;
            }

            Log.Warning($"[ActionQueue] Validate: {action} - ({action.GetType()}) is INVALID!");
        }
        catch (Exception error)
        {
            Log.Exception(error, $"[ActionQueue] Validate: {action} - ({action.GetType()}) failed: {error.Message}");
        }

        return false;
    }
}
