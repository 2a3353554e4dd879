namespace Core.Common.Scopes;

/// <summary>Idle objects of one type, handed out again last in, first out. For the main thread.</summary>
public static class PoolUtility<T>
    where T : new()
{
    private static readonly Stack<T> _values = new();

    public static T Pull() => _values.TryPop(out var value) ? value : new T();

    /// <summary>Takes an object back; the caller has emptied it.</summary>
    public static void Push(T value) => _values.Push(value);
}
