namespace Core.Common.Scopes;

/// <summary>Lends an empty queue until the scope is disposed, which empties it again.</summary>
public readonly struct QueueScope<T> : IDisposable
{
    private readonly Queue<T> _queue;

    private QueueScope(Queue<T> queue) => _queue = queue;

    public static QueueScope<T> Create(out Queue<T> queue) =>
        new(queue = PoolUtility<Queue<T>>.Pull());

    public void Dispose()
    {
        _queue.Clear();
        PoolUtility<Queue<T>>.Push(_queue);
    }
}
