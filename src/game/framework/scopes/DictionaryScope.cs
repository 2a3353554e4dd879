namespace Core.Common.Scopes;

/// <summary>Lends an empty dictionary until the scope is disposed, which empties it again.</summary>
public readonly struct DictionaryScope<TKey, TValue> : IDisposable
    where TKey : notnull
{
    private readonly Dictionary<TKey, TValue> _dictionary;

    private DictionaryScope(Dictionary<TKey, TValue> dictionary) => _dictionary = dictionary;

    public static DictionaryScope<TKey, TValue> Create(out Dictionary<TKey, TValue> dictionary) =>
        new(dictionary = PoolUtility<Dictionary<TKey, TValue>>.Pull());

    public void Dispose()
    {
        _dictionary.Clear();
        PoolUtility<Dictionary<TKey, TValue>>.Push(_dictionary);
    }
}
