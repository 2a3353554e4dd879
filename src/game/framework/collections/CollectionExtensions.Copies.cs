using System.Diagnostics.CodeAnalysis;

namespace Core.Common.Extensions;

/// <summary>New collections made from others.</summary>
public static partial class CollectionExtensions
{
    /// <summary>A new array that ends with one more item.</summary>
    public static T[] Add<T>(this T[]? array, T item) => [.. array ?? [], item];

    /// <summary>A new list with each element once, where it came first.</summary>
    [return: NotNullIfNotNull(nameof(list))]
    public static List<T>? Unique<T>(this IReadOnlyList<T>? list) => list?.Distinct().ToList();

    /// <summary>The same elements in lists of this length; the last one may be shorter.</summary>
    public static List<List<T>> ChunkBy<T>(this IReadOnlyList<T> list, int chunkSize) =>
        [.. list.Chunk(chunkSize).Select(chunk => chunk.ToList())];

    /// <summary>A new list with copies of the elements.</summary>
    public static List<T?> Clone<T>(this List<T?> list)
        where T : class, ICloneable => list.ConvertAll(Clone);

    /// <summary>A new dictionary with copies of the values.</summary>
    public static Dictionary<int, T?> Clone<T>(this Dictionary<int, T?> dictionary)
        where T : class, ICloneable => dictionary.ToDictionary(pair => pair.Key, pair => Clone(pair.Value));

    private static T? Clone<T>(T? element)
        where T : class, ICloneable => element?.Clone() as T;
}
