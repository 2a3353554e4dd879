namespace Core.Common.Scopes;

/// <summary>Lends an empty set until the scope is disposed, which empties it again.</summary>
public readonly struct HashSetScope<T> : IDisposable
{
    private readonly HashSet<T> _hashSet;

    private HashSetScope(HashSet<T> hashSet) => _hashSet = hashSet;

    public static HashSetScope<T> Create(out HashSet<T> hashSet) =>
        new(hashSet = PoolUtility<HashSet<T>>.Pull());

    public void Dispose()
    {
        _hashSet.Clear();
        PoolUtility<HashSet<T>>.Push(_hashSet);
    }
}
