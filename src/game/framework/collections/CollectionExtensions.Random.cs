namespace Core.Common.Extensions;

/// <summary>
/// What the game does with its collections time and again. Where a generator is passed, the draw comes from it and can
/// be repeated; otherwise from the game's own source of chance.
/// </summary>
public static partial class CollectionExtensions
{
    public static T Random<T>(this IEnumerable<T> source) => source.ElementAt(Rng.Range(0, source.Count()));

    public static T? Random<T>(this IReadOnlyList<T>? list, out int index)
    {
        index = list is null ? 0 : Rng.Range(0, list.Count);
        return list is null or [] ? default : list[index];
    }

    public static T? Random<T>(this IReadOnlyList<T>? list) => list.Random(out _);

    public static T? Random<T>(this IReadOnlyList<T>? list, Random generator) =>
        list is null or [] ? default : list[generator.Next(0, list.Count)];

    /// <summary>Any of the different elements that are not excluded.</summary>
    public static T? Random<T>(this IReadOnlyList<T>? list, IEnumerable<T>? exclude) =>
        list is null || exclude is null ? list.Random() : list.Except(exclude).ToList().Random();

    /// <summary>An element by weight. When all weigh nothing, the last one.</summary>
    public static T? Random<T>(this IReadOnlyList<T>? list, Func<T, float> weight) =>
        list is null or [] ? default : list.PickAt(Rng.Range(0, list.Sum(weight)), weight);

    public static T? Random<T>(this IReadOnlyList<T>? list, Func<T, float> weight, Random generator)
    {
        if (list is null or [])
        {
            return default;
        }

        var draw = generator.NextDouble();
        return list.PickAt((float)(list.Sum(weight) * draw), weight);
    }

    /// <summary>An element of a set by weight, in the order in which the set lists them.</summary>
    public static T? Random<T>(this HashSet<T>? set, Func<T, float> weight)
    {
        if (set is null or { Count: 0 })
        {
            return default;
        }

        var target = Rng.Range(0, set.Sum(weight));
        var sum = 0f;
        return set.FirstOrDefault(element => target <= (sum += weight(element)));
    }

    private static T PickAt<T>(this IReadOnlyList<T> list, float place, Func<T, float> weight)
    {
        foreach (var element in list)
        {
            var share = weight(element);
            if (place < share)
            {
                return element;
            }

            place -= share;
        }

        return list[^1];
    }
}
