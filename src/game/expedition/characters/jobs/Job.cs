/*
 * Runs a job and tells its outcome in two ways: to the caller of ExecuteAsync, and to whoever
 * waits on GetTask. Subclasses do the work in OnExecuteAsync and must watch its token, since
 * Cancel only signals it and doesn't wait for them to stop.
 */
namespace Game.Expedition.Entities.Jobs;

public abstract class Job : IJob
{
    private readonly FlowSource<bool> _taskCompletionSource = new();
    /// <summary>
    /// Kept apart from its source, so that it can still be read after Cancel has disposed of that.
    /// </summary>
    private readonly CancellationToken _cancellationToken;
    private CancellationTokenSource? _cancellationTokenSource = new();

    protected Job() => _cancellationToken = _cancellationTokenSource.Token;

    public bool IsCancelable { get; set; }

    public Flow<bool> GetTask() => _taskCompletionSource.Flow;

    public async Flow<bool> ExecuteAsync()
    {
        if (_cancellationToken.IsCancellationRequested)
        {
            return false;
        }

        try
        {
            var result = await OnExecuteAsync(_cancellationToken);

            // What a cancelled job still says comes before its cancellation is told.
            if (!_cancellationToken.IsCancellationRequested)
            {
                // A refusal ends GetTask with false too, but OnFinish is then left out.
                _taskCompletionSource.TrySetResult(result);
            }

            if (result)
            {
                OnFinish();
            }

            return result;
        }
        catch (Exception error)
        {
            _taskCompletionSource.TrySetException(error);
            throw;
        }
    }

    public void Cancel()
    {
        OnCancel();
        OnFinish();
        // This may resume the running job at once, so OnCancel and OnFinish have run before it
        // goes on.
        CancelAndDispose(ref _cancellationTokenSource);
        _taskCompletionSource.TrySetCanceled(_cancellationToken);
    }

    protected abstract Flow<bool> OnExecuteAsync(CancellationToken token);

    protected virtual void OnCancel()
    {
    }

    /// <summary>The job was done, or broken off.</summary>
    protected virtual void OnFinish()
    {
    }

    /// <summary>Waits, and tells whether the wait was broken off.</summary>
    protected static async Flow<bool> IsBrokenOff(Flow wait)
    {
        try
        {
            await wait;
            return false;
        }
        catch (OperationCanceledException)
        {
            return true;
        }
    }
}
