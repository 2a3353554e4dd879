namespace Core.Common.Scopes;

/// <summary>Lends an empty sorted dictionary until the scope is disposed, which empties it again.</summary>
public readonly struct SortedDictionaryScope<TKey, TValue> : IDisposable
    where TKey : notnull
{
    private readonly SortedDictionary<TKey, TValue> _dictionary;

    private SortedDictionaryScope(SortedDictionary<TKey, TValue> dictionary) => _dictionary = dictionary;

    public static SortedDictionaryScope<TKey, TValue> Create(out SortedDictionary<TKey, TValue> dictionary) =>
        new(dictionary = PoolUtility<SortedDictionary<TKey, TValue>>.Pull());

    public void Dispose()
    {
        _dictionary.Clear();
        PoolUtility<SortedDictionary<TKey, TValue>>.Push(_dictionary);
    }
}
