namespace Shared.TaskUtils;

/// <summary>What is often done with flows: start one and leave it alone, cancel, trigger, repeat.</summary>
public static partial class TaskExtensions
{
    /// <summary>
    /// Lets a flow run without anyone waiting for it. An error is logged, a cancellation is not. The only right way to
    /// call a flow without <c>await</c>.
    /// </summary>
    public static void SafeForget(this Flow? flow) => LogFailure(flow, "Task has completed with exception");

    /// <inheritdoc cref="SafeForget(Flow?)"/>
    public static void SafeForget<T>(this Flow<T>? flow) => LogFailure(flow, "Task has completed with");

    /// <summary>Cancels and empties a field that may hold a source.</summary>
    public static void CancelAndDispose(ref CancellationTokenSource? source)
    {
        var cancelled = source;
        source = null;
        cancelled?.Cancel();
        cancelled?.Dispose();
    }

    /// <summary>Waits until the field's trigger is fired, together with all others who wait for it.</summary>
    public static Flow GetAsyncTrigger(ref FlowSource? trigger, CancellationToken token = default)
    {
        if (token.IsCancellationRequested)
        {
            return Flow.FromCanceled(token);
        }

        // One that somebody's token ended would end the next wait before it begins.
        if (trigger is null or { Flow.IsCompleted: true })
        {
            trigger = new FlowSource();
        }

        var source = trigger;
        var registration = token.Register(() => source.TrySetCanceled(token));
        source.Flow.ContinueWith(() => registration.Dispose());
        return source.Flow;
    }

    /// <summary>Fires the field's trigger, if anyone waits, and makes room for the next one.</summary>
    public static void SetCompletionSource(ref FlowSource? trigger)
    {
        var fired = trigger;
        trigger = null;
        fired?.TrySetResult();
    }

    /// <summary>Calls the action once a frame until the token is cancelled.</summary>
    /// <param name="action">What to do.</param>
    /// <param name="nextTurn">The moment of the frame: <see cref="Flow.NextFrame"/> or <see cref="Flow.EndOfFrame"/>.</param>
    /// <param name="token">Ends it.</param>
    public static void RunContinuously(Action action, Func<CancellationToken, Flow> nextTurn, CancellationToken token)
    {
        Run().SafeForget();

        async Flow Run()
        {
            while (true)
            {
                await nextTurn(token);
                action();
            }
        }
    }

    /// <summary>Makes a call in the game's next frame. For work in the background, which must not touch the game itself.</summary>
    public static async Task RunOnMainThread(Action? action)
    {
        await Flow.ToMainThread();
        action?.Invoke();
    }

    /// <summary>The way to the game's thread as a task, for those who combine tasks.</summary>
    public static async Task ToTask(this MainThreadSwitch mainThread) => await mainThread;

    /// <summary>Where the log sends those who look for the caller.</summary>
    public static string GetSourceCall() => " Inspect stack trace for source call.";

    private static void LogFailure(Flow? flow, string what) => flow?.ContinueWith(() =>
    {
        if (flow.Error is { } error and not OperationCanceledException)
        {
            Log.Error($"""
                [Flow] {what}, check inner exception for details.
                SourceCall: {GetSourceCall()}
                {error.Message}
                {error.StackTrace}
                """);
        }
    });
}
