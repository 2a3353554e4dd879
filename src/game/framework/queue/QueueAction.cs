namespace Core.ActionQueue;

/// <summary>
/// Work that waits for its turn. Override <see cref="Execute"/>, call the base first, and end with
/// <see cref="Complete"/> or <see cref="Terminate"/>, at once or later. Its event handlers hear only while it runs.
/// </summary>
public abstract class QueueAction : IEventListener
{
    private Action? _terminate;
    private Action? _complete;

    public bool Executed { get; private set; }

    public bool Disposed { get; private set; }

    public virtual bool IsListenerActive => Executed && !Disposed;

    public virtual bool IsListenerKilled => Disposed;

    /// <summary>Whether it leaves the number of actions that a visit allows as it is.</summary>
    public virtual bool Transient => false;

    /// <summary>Whether there is still something to do; asked when its turn has come and it has been injected.</summary>
    public virtual bool Valid => true;

    public virtual void Execute(Action terminate, Action complete)
    {
        _terminate = terminate;
        _complete = complete;
        Executed = true;
    }

    /// <summary>Breaks the action off. The queue then rests until more work is handed in.</summary>
    public virtual void Terminate() => End(_terminate);

    /// <summary>Ends the action; the next one begins.</summary>
    public virtual void Complete() => End(_complete);

    public virtual void Dispose()
    {
        _terminate = null;
        _complete = null;
        Disposed = true;
    }

    // The next action may begin within the call, and what happens then is no longer meant for this one.
    private void End(Action? callback)
    {
        Dispose();
        callback?.Invoke();
    }
}
