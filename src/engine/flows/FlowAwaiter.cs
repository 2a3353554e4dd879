using System.Runtime.CompilerServices;

namespace Engine.Flows;

/// <summary>What <c>await</c> uses on a <see cref="Flow"/>.</summary>
public readonly struct FlowAwaiter(Flow flow) : ICriticalNotifyCompletion, IResumesInLoop
{
    /// <summary>True when the code after <c>await</c> can go on at once.</summary>
    public bool IsCompleted => flow.IsCompleted;

    /// <summary>Ends the wait, throwing what ended the flow.</summary>
    public void GetResult() => flow.ThrowIfFailed();

    /// <inheritdoc/>
    public void OnCompleted(Action continuation) => flow.ContinueWith(continuation);

    /// <inheritdoc/>
    public void UnsafeOnCompleted(Action continuation) => flow.ContinueWith(continuation);
}

/// <summary>What <c>await</c> uses on a <see cref="Flow{T}"/>.</summary>
public readonly struct FlowAwaiter<T>(Flow<T> flow) : ICriticalNotifyCompletion, IResumesInLoop
{
    /// <summary>True when the code after <c>await</c> can go on at once.</summary>
    public bool IsCompleted => flow.IsCompleted;

    /// <summary>Ends the wait with the flow's result, or throws what ended it.</summary>
    public T GetResult() => flow.Result;

    /// <inheritdoc/>
    public void OnCompleted(Action continuation) => flow.ContinueWith(continuation);

    /// <inheritdoc/>
    public void UnsafeOnCompleted(Action continuation) => flow.ContinueWith(continuation);
}
