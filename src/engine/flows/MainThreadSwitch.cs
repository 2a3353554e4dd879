using System.Runtime.CompilerServices;
using Engine.Loop;

namespace Engine.Flows;

/// <summary>Brings the method that awaits it to the game's thread, whichever it runs on.</summary>
public readonly struct MainThreadSwitch : ICriticalNotifyCompletion, IResumesInLoop
{
    /// <summary>False: the method always goes on in the next frame.</summary>
    public bool IsCompleted => false;

    /// <summary>Lets <c>await</c> wait for the switch.</summary>
    public MainThreadSwitch GetAwaiter() => this;

    /// <summary>Ends the wait.</summary>
    public void GetResult()
    {
    }

    /// <inheritdoc/>
    public void OnCompleted(Action continuation) => GameLoop.Current.Post(continuation);

    /// <inheritdoc/>
    public void UnsafeOnCompleted(Action continuation) => GameLoop.Current.Post(continuation);

    /// <summary>What a flow hands to an awaiter, since a task may resume it on any thread.</summary>
    internal static Action After<TAwaiter>(Action continuation) =>
        default(TAwaiter) is IResumesInLoop ? continuation : Posting(continuation);

    private static Action Posting(Action continuation) => () => GameLoop.Current.Post(continuation);
}

/// <summary>Marks awaiters that resume a method within the frame.</summary>
internal interface IResumesInLoop;
