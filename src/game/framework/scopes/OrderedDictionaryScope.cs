namespace Core.Common.Scopes;

/// <summary>
/// Lends an empty dictionary that keeps its order until the scope is disposed, which empties it again.
/// </summary>
public readonly struct OrderedDictionaryScope<TKey, TValue> : IDisposable
    where TKey : notnull
{
    private readonly OrderedDictionary<TKey, TValue> _dictionary;

    private OrderedDictionaryScope(OrderedDictionary<TKey, TValue> dictionary) => _dictionary = dictionary;

    public static OrderedDictionaryScope<TKey, TValue> Create(out OrderedDictionary<TKey, TValue> dictionary) =>
        new(dictionary = PoolUtility<OrderedDictionary<TKey, TValue>>.Pull());

    public void Dispose()
    {
        _dictionary.Clear();
        PoolUtility<OrderedDictionary<TKey, TValue>>.Push(_dictionary);
    }
}
