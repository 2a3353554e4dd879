namespace Game.HardHints;

/// <summary>Closes a hint when something happens. It fires once.</summary>
public class HardHintTrigger : IDisposable
{
    public event Action<HardHintTrigger>? Triggered;

    public bool Disposed { get; private set; }

    public void Trigger()
    {
        var triggered = Triggered;
        Triggered = null;
        triggered?.Invoke(this);
    }

    public void Dispose()
    {
        if (!Disposed)
        {
            Disposed = true;
            DisposeInternal();
            GC.SuppressFinalize(this);
        }
    }

    protected virtual void DisposeInternal()
    {
    }
}

/// <summary>A trigger that waits for events. Subclasses handle them and call <see cref="HardHintTrigger.Trigger"/>.</summary>
public abstract class HardHintEventTrigger : HardHintTrigger, IEventListener
{
    public bool IsListenerActive => !Disposed;

    public bool IsListenerKilled => Disposed;
}
