/*
 * Keeps each pair in two places: a hash dictionary finds values by key, and a list gives the order
 * for positions, enumeration and CopyTo. Adding, overwriting, removing and clearing change both,
 * so they hold the same keys; Sort moves pairs in the list alone. Overwriting and removing search
 * the list for the key, so they slow down as it grows, while reading by key does not.
 */
using System.Collections;
using System.Diagnostics.CodeAnalysis;

namespace Core.Common.Collections;

/// <summary>A dictionary whose pairs stand in a list: in the order in which they came, or as last sorted.</summary>
public sealed class IndexedDictionary<TKey, TValue> : IDictionary<TKey, TValue>
    where TKey : notnull
{
    private readonly Dictionary<TKey, TValue> _value = [];
    private readonly List<KeyValuePair<TKey, TValue>> _index = [];

    public IndexedDictionary()
    {
    }

    public IndexedDictionary(IEnumerable<KeyValuePair<TKey, TValue>> source)
    {
        foreach (var pair in source)
        {
            Add(pair);
        }
    }

    public int Count => _index.Count;

    public bool IsReadOnly => false;

    /// <summary>
    /// Follows the hash dictionary, not the list, so after Sort the order here need not match Get
    /// or the enumeration.
    /// </summary>
    public ICollection<TKey> Keys => _value.Keys;

    public ICollection<TValue> Values => _value.Values;

    public TValue this[TKey key]
    {
        get => _value[key];
        set
        {
            var pair = KeyValuePair.Create(key, value);
            // TryAdd tells a new key from a known one: the new one goes to the end of the list,
            // the known one is replaced where it stands.
            if (_value.TryAdd(key, value))
            {
                _index.Add(pair);
                return;
            }

            _value[key] = value;
            _index[IndexOfKey(key)] = pair;
        }
    }

    public KeyValuePair<TKey, TValue> Get(int position) => _index[position];

    public int IndexOfKey(TKey key) => _value.ContainsKey(key)
        ? _index.FindIndex(pair => _value.Comparer.Equals(pair.Key, key))
        : -1;

    /// <summary>Reorders the list; finding by key stays as it was.</summary>
    public void Sort(Comparison<KeyValuePair<TKey, TValue>> comparison) => _index.Sort(comparison);

    public void Add(TKey key, TValue value)
    {
        // The dictionary goes first because it throws on a duplicate key, and the list must not
        // have grown by then.
        _value.Add(key, value);
        _index.Add(KeyValuePair.Create(key, value));
    }

    /// <summary>
    /// The indexer overwrites a repeated key, also for the constructor: (a, 1), (b, 2), (a, 3)
    /// become a = 3, b = 2.
    /// </summary>
    public void Add(KeyValuePair<TKey, TValue> item) => this[item.Key] = item.Value;

    public bool Remove(TKey key)
    {
        // Look up the position before removing anything: IndexOfKey answers -1 once the dictionary
        // has lost the key.
        var position = IndexOfKey(key);
        if (position < 0)
        {
            return false;
        }

        _index.RemoveAt(position);
        return _value.Remove(key);
    }

    public bool Remove(KeyValuePair<TKey, TValue> item) =>
        _value.TryGetValue(item.Key, out var value)
        && EqualityComparer<TValue>.Default.Equals(value, item.Value)
        && Remove(item.Key);

    public bool ContainsKey(TKey key) => _value.ContainsKey(key);

    public bool Contains(KeyValuePair<TKey, TValue> item) => _value.ContainsKey(item.Key);

    public bool TryGetValue(TKey key, [MaybeNullWhen(false)] out TValue value) => _value.TryGetValue(key, out value);

    public void Clear()
    {
        _value.Clear();
        _index.Clear();
    }

    public void CopyTo(KeyValuePair<TKey, TValue>[] array, int arrayIndex) => _index.CopyTo(array, arrayIndex);

    public IEnumerator<KeyValuePair<TKey, TValue>> GetEnumerator() => _index.GetEnumerator();

    IEnumerator IEnumerable.GetEnumerator() => GetEnumerator();
}
