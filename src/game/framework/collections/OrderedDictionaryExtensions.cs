namespace Core.Common.Collections;

public static class OrderedDictionaryExtensions
{
    /// <summary>Writes one value, unless it is null and nulls are to be ignored. A known key keeps its place.</summary>
    public static OrderedDictionary<TKey, TValue> Merge<TKey, TValue>(
        this OrderedDictionary<TKey, TValue> dictionary,
        TKey key,
        TValue value,
        bool ignoreNulls = false)
        where TKey : notnull
    {
        if (value is not null || !ignoreNulls)
        {
            dictionary[key] = value;
        }

        return dictionary;
    }

    /// <summary>Writes every pair of another dictionary, in its order.</summary>
    public static OrderedDictionary<TKey, TValue> Merge<TKey, TValue>(
        this OrderedDictionary<TKey, TValue> dictionary,
        IEnumerable<KeyValuePair<TKey, TValue>>? other,
        bool ignoreNulls = false)
        where TKey : notnull
    {
        foreach (var (key, value) in other ?? [])
        {
            dictionary.Merge(key, value, ignoreNulls);
        }

        return dictionary;
    }
}
