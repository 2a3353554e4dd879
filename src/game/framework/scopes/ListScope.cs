namespace Core.Common.Scopes;

/// <summary>Lends an empty list until the scope is disposed, which empties it again.</summary>
public readonly struct ListScope<T> : IDisposable
{
    private readonly List<T> _list;

    private ListScope(List<T> list) => _list = list;

    public static ListScope<T> Create(out List<T> list) =>
        new(list = PoolUtility<List<T>>.Pull());

    public void Dispose()
    {
        _list.Clear();
        PoolUtility<List<T>>.Push(_list);
    }
}
