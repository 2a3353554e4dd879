using System.Diagnostics.CodeAnalysis;

namespace Core.Common.Extensions;

public static partial class CollectionExtensions
{
    public static T? Get<T>(this IReadOnlyList<T> list, int index, T? fallback = default) =>
        index >= 0 && index < list.Count ? list[index] : fallback;

    public static TValue? Get<TKey, TValue>(
        this IReadOnlyDictionary<TKey, TValue> dictionary, TKey key, TValue? defaultValue = default) =>
        dictionary.TryGetValue(key, out var value) ? value : defaultValue;

    /// <summary>The value of a key, or what the provider gives; that is not stored.</summary>
    public static TValue Get<TKey, TValue>(
        this IReadOnlyDictionary<TKey, TValue> dictionary,
        TKey key,
        Func<TValue> defaultProvider) =>
        dictionary.TryGetValue(key, out var value) ? value : defaultProvider();

    /// <summary>The last element.</summary>
    public static T? Peek<T>(this IList<T> list) => list.Count == 0 ? default : list[^1];

    /// <summary>Takes out one element, the last one unless told otherwise.</summary>
    public static T? Pop<T>(this IList<T> list, int index = -1)
    {
        if (list.Count == 0)
        {
            return default;
        }

        index = index < 0 ? list.Count - 1 : index;
        var element = list[index];
        list.RemoveAt(index);
        return element;
    }

    public static bool IsNullOrEmpty<T>([NotNullWhen(false)] this IReadOnlyList<T>? list) => list is null or [];

    public static int FindCollectionIndex<T>(this IReadOnlyList<T> list, Predicate<T> predicate) => list.IndexOf(predicate);

    public static int FindIndex<T>(this IReadOnlyList<T> list, Predicate<T> predicate) => list.IndexOf(predicate);

    /// <summary>The place of the first element that matches, or -1.</summary>
    public static int IndexOf<T>(this IEnumerable<T> source, Predicate<T> predicate)
    {
        var index = 0;
        foreach (var element in source)
        {
            if (predicate(element))
            {
                return index;
            }

            index++;
        }

        return -1;
    }

    public static IEnumerable<int> FindAllIndexes<T>(this IReadOnlyList<T> list, Predicate<T> predicate) =>
        Enumerable.Range(0, list.Count).Where(index => predicate(list[index]));

    public static void AddRange<T>(this HashSet<T> set, IEnumerable<T> elements) => set.UnionWith(elements);

    /// <summary>Adds an entry for each element; a key that is there already is an error.</summary>
    public static void AddMany<TSource, TKey, TValue>(
        this IDictionary<TKey, TValue> dictionary,
        IEnumerable<TSource> source,
        Func<TSource, TKey> keySelector,
        Func<TSource, TValue> valueSelector)
    {
        foreach (var element in source)
        {
            dictionary.Add(keySelector(element), valueSelector(element));
        }
    }

    /// <summary>Counts up; a missing key counts as 0.</summary>
    public static void Increment<TKey>(this Dictionary<TKey, int> counts, TKey key, int amount = 1)
        where TKey : notnull =>
        counts[key] = counts.GetValueOrDefault(key) + amount;

    /// <summary>Counts down, also below 0.</summary>
    public static void Decrement<TKey>(this Dictionary<TKey, int> counts, TKey key, int amount = 1)
        where TKey : notnull =>
        counts.Increment(key, -amount);

    /// <summary>
    /// Puts one element elsewhere, and those between closer up. Places outside the list change nothing.
    /// </summary>
    public static void Move<T>(this IList<T> list, int from, int to)
    {
        if (from < 0 || to < 0 || from == to || from >= list.Count || to >= list.Count)
        {
            return;
        }

        var element = list[from];
        list.RemoveAt(from);
        list.Insert(to, element);
    }

    /// <summary>Cuts the list, or fills it up with new values.</summary>
    public static void Resize<T>(this List<T> list, int size, Func<T> valueFactory)
    {
        if (size < list.Count)
        {
            list.RemoveRange(size, list.Count - size);
        }

        list.EnsureCapacity(size);
        while (list.Count < size)
        {
            list.Add(valueFactory());
        }
    }

    /// <inheritdoc cref="Resize{T}(List{T}, int, Func{T})"/>
    public static void Resize<T>(this List<T> list, int size)
        where T : new() => list.Resize(size, static () => new T());

    /// <summary>Disposes every element and empties the list.</summary>
    public static void Dispose<T>(this IList<T> list)
        where T : IDisposable?
    {
        list.ForEach(element => element?.Dispose());
        list.Clear();
    }

    public static void ForEach<T>(this IEnumerable<T> source, Action<T> action)
    {
        foreach (var element in source)
        {
            action(element);
        }
    }
}
