namespace Core.Common;

/// <summary>
/// Runs the asynchronous actions of one owner, one at a time, and cancels them all at once. Which of the waiting
/// actions comes next is up to the kind of runner.
/// </summary>
public abstract class AsyncRunner : IDisposable
{
    private CancellationTokenSource? _innerCancellationSource = new();

    public bool Disposed => _innerCancellationSource is null;

    /// <summary>Whether an action runs now.</summary>
    public bool Running { get; private set; }

    /// <summary>What the actions get; cancelled when they should stop.</summary>
    public CancellationToken CancellationToken => _innerCancellationSource?.Token ?? new CancellationToken(canceled: true);

    /// <summary>Runs the action when its turn comes.</summary>
    /// <param name="action">What to do.</param>
    /// <param name="replace">Whether to cancel everything that runs or waits first.</param>
    public void Run(Func<CancellationToken, Flow> action, bool replace = false) => RunAsync(action, replace).SafeForget();

    /// <summary>The same for an action that can't be cancelled once it runs.</summary>
    public void Run(Func<Flow> action, bool replace = false) => Run(_ => action(), replace);

    /// <summary>Runs the action when its turn comes, and ends with it: normally, cancelled or with its error.</summary>
    public Flow RunAsync(Func<CancellationToken, Flow> action, bool replace = false)
    {
        if (Disposed)
        {
            throw new ObjectDisposedException($"{GetType().Name} is already disposed");
        }

        if (replace)
        {
            Terminate();
        }

        var data = new ActionData(action);
        RunAction(data);
        if (!Running)
        {
            RunWaiting().SafeForget();
        }

        return data.Flow;
    }

    /// <summary>The same for an action that can't be cancelled once it runs.</summary>
    public Flow RunAsync(Func<Flow> action, bool replace = false) => RunAsync(_ => action(), replace);

    /// <summary>Cancels what runs and drops what waits. The runner can be used on.</summary>
    public void Terminate()
    {
        // A cancelled action may end, and hand its turn to the next, inside the cancelling call: drop that one first.
        TerminateInternal();
        var cancelled = _innerCancellationSource;
        _innerCancellationSource = new CancellationTokenSource();
        CancelAndDispose(ref cancelled);
    }

    /// <summary>Cancels what runs and drops what waits, for good.</summary>
    public virtual void Dispose()
    {
        TerminateInternal();
        CancelAndDispose(ref _innerCancellationSource);
        GC.SuppressFinalize(this);
    }

    /// <summary>Takes in a new action.</summary>
    protected abstract void RunAction(ActionData data);

    /// <summary>The action whose turn it is; none when nothing waits.</summary>
    protected abstract ActionData? TakeNext();

    /// <summary>Drops what waits and releases those who wait for it.</summary>
    protected abstract void TerminateInternal();

    private async Flow RunWaiting()
    {
        while (!Disposed && TakeNext() is { } data)
        {
            Running = true;
            await data.Run(CancellationToken);
            Running = false;
        }
    }

    /// <summary>An action, and the flow that tells its caller how it ended.</summary>
    protected sealed class ActionData(Func<CancellationToken, Flow> action)
    {
        private readonly FlowSource _completionSource = new();

        public Flow Flow => _completionSource.Flow;

        public void Cancel() => _completionSource.TrySetCanceled();

        /// <summary>Ends normally however the action ends, so that the next one can run.</summary>
        public async Flow Run(CancellationToken token)
        {
            try
            {
                await action(token);
                _completionSource.TrySetResult();
            }
            catch (OperationCanceledException)
            {
                _completionSource.TrySetCanceled(token);
            }
            catch (Exception error)
            {
                _completionSource.TrySetException(error);
            }
        }
    }
}
