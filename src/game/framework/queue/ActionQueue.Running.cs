using System.Diagnostics.CodeAnalysis;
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

        // An action that is broken off may still say that it is done.
        if (!_executionBlock)
        {
            Execute();
        }
    }

    private void OnTerminated() => _executor = null;

    private QueueAction? TakeNext()
    {
        while (TryDequeue(out var action))
        {
            if (Validate(action))
            {
                return action;
            }
        }

        return null;
    }

    // Once a visit has had its share, what else waits is dropped, except in the groups without a limit.
    private bool TryDequeue(out QueueAction? action)
    {
        while (_collection.Count > 0)
        {
            var (key, group) = _collection.First();
            action = group.Dequeue();
            if (group.Count == 0)
            {
                _collection.Remove(key);
            }

            if (group.Limitless || _executed < _executionLimit)
            {
                return true;
            }
        }

        action = null;
        return false;
    }

    private static bool Validate([NotNullWhen(true)] QueueAction? action)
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

        // What ends with its place makes room for others, but there is nobody left who could do them.
        if (!ContainerContext.Instance.IsValid)
        {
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
