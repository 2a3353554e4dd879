using System.Runtime.CompilerServices;
using System.Runtime.ExceptionServices;

namespace Engine.Flows;

/// <summary>
/// Asynchronous work on the frame loop. A method that returns a flow runs at once up to its first real wait.
/// Whoever ends a flow resumes all its awaiters inside that call, in the order in which they began to wait;
/// nothing ever hops to another thread.
/// </summary>
[AsyncMethodBuilder(typeof(FlowMethodBuilder))]
public partial class Flow
{
    private ExceptionDispatchInfo? _error;
    private Action? _firstAwaiter;
    private List<Action>? _otherAwaiters;

    /// <summary>Creates a pending flow; <see cref="FlowSource"/> is the way to make one by hand.</summary>
    internal Flow()
    {
    }

    /// <summary>Whether the flow still runs, and how it ended otherwise.</summary>
    public FlowStatus Status { get; private set; }

    /// <summary>True once the flow has ended in any way.</summary>
    public bool IsCompleted => Status != FlowStatus.Pending;

    /// <summary>The error or cancellation that ended the flow, if any.</summary>
    public Exception? Error => _error?.SourceException;

    /// <summary>Lets <c>await</c> wait for the flow.</summary>
    public FlowAwaiter GetAwaiter() => new(this);

    /// <summary>Calls <paramref name="continuation"/> when the flow ends; at once if it has ended.</summary>
    public void ContinueWith(Action continuation)
    {
        if (IsCompleted)
        {
            continuation();
        }
        else if (_firstAwaiter is null)
        {
            _firstAwaiter = continuation;
        }
        else
        {
            (_otherAwaiters ??= []).Add(continuation);
        }
    }

    /// <summary>Throws what ended the flow, if it did not end normally.</summary>
    internal void ThrowIfFailed()
    {
        if (!IsCompleted)
        {
            throw new InvalidOperationException("The flow still runs; await it instead of blocking on it.");
        }

        _error?.Throw();
    }

    internal bool TryFinish(Exception? error)
    {
        if (IsCompleted)
        {
            return false;
        }

        _error = error is null ? null : ExceptionDispatchInfo.Capture(error);
        Status = error switch
        {
            null => FlowStatus.Succeeded,
            OperationCanceledException => FlowStatus.Canceled,
            _ => FlowStatus.Failed,
        };
        ResumeAwaiters();
        return true;
    }

    private void ResumeAwaiters()
    {
        var first = _firstAwaiter;
        var others = _otherAwaiters;
        _firstAwaiter = null;
        _otherAwaiters = null;

        first?.Invoke();
        if (others is null)
        {
            return;
        }

        foreach (var awaiter in others)
        {
            awaiter();
        }
    }
}

/// <summary>A <see cref="Flow"/> that ends with a result.</summary>
[AsyncMethodBuilder(typeof(FlowMethodBuilder<>))]
public class Flow<T> : Flow
{
    private T _result = default!;

    internal Flow()
    {
    }

    /// <summary>The result of a flow that ended normally; throws for any other.</summary>
    public T Result
    {
        get
        {
            ThrowIfFailed();
            return _result;
        }
    }

    /// <summary>Lets <c>await</c> wait for the result.</summary>
    public new FlowAwaiter<T> GetAwaiter() => new(this);

    internal bool TryFinish(T result)
    {
        if (IsCompleted)
        {
            return false;
        }

        _result = result;
        return TryFinish(error: null);
    }
}
