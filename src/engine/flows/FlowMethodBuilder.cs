using System.ComponentModel;
using System.Runtime.CompilerServices;

namespace Engine.Flows;

/// <summary>Lets the compiler build <c>async Flow</c> methods. Nothing else calls it.</summary>
[EditorBrowsable(EditorBrowsableState.Never)]
public struct FlowMethodBuilder
{
    // As if the method had a result that nobody asks for. A method that never waited has no flow here, and needs none.
    private FlowMethodBuilder<bool> _builder;

    /// <summary>The flow that the method returns.</summary>
    public readonly Flow Task => _builder.Task ?? Flow.Completed;

    /// <summary>Starts a builder.</summary>
    public static FlowMethodBuilder Create() => default;

    /// <summary>Runs the method up to its first wait.</summary>
    public readonly void Start<TMachine>(ref TMachine machine)
        where TMachine : IAsyncStateMachine => machine.MoveNext();

    /// <summary>Unused: the method is boxed at its first wait.</summary>
    public readonly void SetStateMachine(IAsyncStateMachine machine)
    {
    }

    /// <summary>The method returned.</summary>
    public readonly void SetResult() => _builder.Task?.TryFinish(true);

    /// <summary>The method threw.</summary>
    public void SetException(Exception exception) => _builder.SetException(exception);

    /// <summary>The method waits.</summary>
    public void AwaitOnCompleted<TAwaiter, TMachine>(ref TAwaiter awaiter, ref TMachine machine)
        where TAwaiter : INotifyCompletion
        where TMachine : IAsyncStateMachine => _builder.AwaitOnCompleted(ref awaiter, ref machine);

    /// <summary>The method waits.</summary>
    public void AwaitUnsafeOnCompleted<TAwaiter, TMachine>(ref TAwaiter awaiter, ref TMachine machine)
        where TAwaiter : ICriticalNotifyCompletion
        where TMachine : IAsyncStateMachine => _builder.AwaitUnsafeOnCompleted(ref awaiter, ref machine);
}

/// <summary>Lets the compiler build <c>async Flow&lt;T&gt;</c> methods. Nothing else calls it.</summary>
[EditorBrowsable(EditorBrowsableState.Never)]
public struct FlowMethodBuilder<T>
{
    private Flow<T>? _flow;

    /// <summary>The flow that the method returns.</summary>
    public readonly Flow<T> Task => _flow!;

    /// <summary>Starts a builder.</summary>
    public static FlowMethodBuilder<T> Create() => default;

    /// <summary>Runs the method up to its first wait.</summary>
    public readonly void Start<TMachine>(ref TMachine machine)
        where TMachine : IAsyncStateMachine => machine.MoveNext();

    /// <summary>Unused: the method is boxed at its first wait.</summary>
    public readonly void SetStateMachine(IAsyncStateMachine machine)
    {
    }

    /// <summary>The method returned.</summary>
    public void SetResult(T result)
    {
        _flow ??= new Flow<T>();
        _flow.TryFinish(result);
    }

    /// <summary>The method threw.</summary>
    public void SetException(Exception exception)
    {
        _flow ??= new Flow<T>();
        _flow.TryFinish(exception);
    }

    /// <summary>The method waits.</summary>
    public void AwaitOnCompleted<TAwaiter, TMachine>(ref TAwaiter awaiter, ref TMachine machine)
        where TAwaiter : INotifyCompletion
        where TMachine : IAsyncStateMachine => awaiter.OnCompleted(MainThreadSwitch.After<TAwaiter>(Box(ref machine)));

    /// <summary>The method waits.</summary>
    public void AwaitUnsafeOnCompleted<TAwaiter, TMachine>(ref TAwaiter awaiter, ref TMachine machine)
        where TAwaiter : ICriticalNotifyCompletion
        where TMachine : IAsyncStateMachine => awaiter.UnsafeOnCompleted(MainThreadSwitch.After<TAwaiter>(Box(ref machine)));

    private Action Box<TMachine>(ref TMachine machine)
        where TMachine : IAsyncStateMachine
    {
        if (_flow is MethodFlow<TMachine> running)
        {
            return running.Continue;
        }

        // This builder lies inside the machine: remember the flow first, so that the copy knows it too.
        var flow = new MethodFlow<TMachine>();
        _flow = flow;
        flow.Machine = machine;
        return flow.Continue;
    }

    private sealed class MethodFlow<TMachine> : Flow<T>
        where TMachine : IAsyncStateMachine
    {
        public TMachine Machine = default!;

        public MethodFlow() => Continue = () => Machine.MoveNext();

        public Action Continue { get; }
    }
}
