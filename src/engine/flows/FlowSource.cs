namespace Engine.Flows;

/// <summary>
/// A flow that is ended by hand. The first outcome counts; later ones are ignored and answered with false.
/// </summary>
public sealed class FlowSource
{
    /// <summary>What others await.</summary>
    public Flow Flow { get; } = new();

    /// <summary>Ends the flow normally.</summary>
    public bool TrySetResult() => Flow.TryFinish(error: null);

    /// <summary>Ends the flow as cancelled.</summary>
    public bool TrySetCanceled(CancellationToken token = default) =>
        Flow.TryFinish(new OperationCanceledException(token));

    /// <summary>Ends the flow with an error.</summary>
    public bool TrySetException(Exception error) => Flow.TryFinish(error);
}

/// <summary>A flow with a result that is ended by hand.</summary>
public sealed class FlowSource<T>
{
    /// <summary>What others await.</summary>
    public Flow<T> Flow { get; } = new();

    /// <summary>Ends the flow with a result.</summary>
    public bool TrySetResult(T result) => Flow.TryFinish(result);

    /// <summary>Ends the flow as cancelled.</summary>
    public bool TrySetCanceled(CancellationToken token = default) =>
        Flow.TryFinish(new OperationCanceledException(token));

    /// <summary>Ends the flow with an error.</summary>
    public bool TrySetException(Exception error) => Flow.TryFinish(error);
}
