namespace Core.Common.Scopes;

/// <summary>Idle objects of one type, handed out again last in, first out. For the main thread.</summary>
public static class PoolUtility<T>
    where T : new()
{
    private static readonly Stack<T> s_values = new();

    public static T Pull() => s_values.TryPop(out var value) ? value : new T();

    /// <summary>Takes an object back; the caller has emptied it.</summary>
    public static void Push(T value) => s_values.Push(value);
}
