namespace Core.Common;

/// <summary>Calls back once, when it is disposed for the first time.</summary>
public class Disposable(Action? callback) : IDisposable
{
    private Action? _callback = callback;

    public bool Disposed { get; private set; }

    public void Dispose()
    {
        Disposed = true;
        var callback = _callback;
        _callback = null;
        callback?.Invoke();
        GC.SuppressFinalize(this);
    }
}
