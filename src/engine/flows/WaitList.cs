namespace Engine.Flows;

/// <summary>The flows that wait for one phase of the frame, resumed in the order in which they began to wait.</summary>
public sealed class WaitList
{
    private readonly List<Wait> _waits = [];

    internal Flow Add(Wait wait, CancellationToken token)
    {
        if (token.IsCancellationRequested)
        {
            wait.TryFinish(new OperationCanceledException(token));
            return wait;
        }

        if (token.CanBeCanceled)
        {
            wait.Registration = token.Register(() => wait.TryFinish(new OperationCanceledException(token)));
        }

        _waits.Add(wait);
        return wait;
    }

    /// <summary>Resumes every flow whose moment has come. Waits begun meanwhile are first looked at next time.</summary>
    internal void Resume()
    {
        var count = _waits.Count;
        var kept = 0;
        for (var i = 0; i < count; i++)
        {
            var wait = _waits[i];
            if (!IsDone(wait))
            {
                _waits[kept++] = wait;
            }
        }

        _waits.RemoveRange(kept, count - kept);
    }

    private static bool IsDone(Wait wait)
    {
        if (wait.IsCompleted)
        {
            return true;
        }

        try
        {
            if (!wait.IsOver())
            {
                return false;
            }
        }
        catch (Exception error)
        {
            wait.TryFinish(error);
            return true;
        }

        wait.Registration.Dispose();
        wait.TryFinish(error: null);
        return true;
    }
}
