using Core.Common;

namespace Game.Tutorial.Scripts.Waiters;

/// <summary>
/// Waits for something that the game tells everybody. Only what comes after the call of <see cref="Wait"/> counts. One wait
/// at a time: a second one ends the first.
/// </summary>
public abstract class BaseWaiter : IEventListener
{
    private FlowSource? _completionSource;

    protected BaseWaiter() => ContainerContext.Instance.Inject(this);

    public bool IsListenerActive => _completionSource is not null;

    public bool IsListenerKilled => false;

    public virtual async Flow Wait(CancellationToken token)
    {
        var replaced = _completionSource;
        var source = _completionSource = new FlowSource();
        replaced?.TrySetCanceled(token);
        await source.Flow.AttachToken(token);
    }

    protected void CompleteIf(bool isAwaited)
    {
        if (isAwaited)
        {
            var source = _completionSource;
            _completionSource = null;
            source?.TrySetResult();
        }
    }
}
