namespace Core.Common.Scopes;

/// <summary>Lends an empty stack until the scope is disposed, which empties it again.</summary>
public readonly struct StackScope<T> : IDisposable
{
    private readonly Stack<T> _stack;

    private StackScope(Stack<T> stack) => _stack = stack;

    public static StackScope<T> Create(out Stack<T> stack) =>
        new(stack = PoolUtility<Stack<T>>.Pull());

    public void Dispose()
    {
        _stack.Clear();
        PoolUtility<Stack<T>>.Push(_stack);
    }
}
