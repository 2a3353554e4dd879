namespace Core.Common.Collections;

/// <summary>Keeps objects for later; the one that waits longest comes out first.</summary>
public sealed class Pool<T>
    where T : class
{
    private readonly Queue<T> _items = new();

    public void Store(T item) => _items.Enqueue(item);

    public T? Fetch() => _items.TryDequeue(out var item) ? item : null;
}
