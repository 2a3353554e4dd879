/*
 * Shuffles lists and arrays in place and returns the same instance, so the array overloads can
 * cast the result back. The public overloads choose the span and the source of draws, then hand
 * over to one of two private loops. Both loops expect a draw whose lower bound is included and
 * whose upper bound is not.
 */
namespace Core.Common.Extensions;

public static partial class CollectionExtensions
{
    public static IList<T> Shuffle<T>(this IList<T> list) => list.Shuffle(list.Count, Rng.Range);

    public static IList<T> Shuffle<T>(this IList<T> list, Random generator) => list.Shuffle(list.Count, generator.Next);

    /// <summary>Shuffles the first elements only; a negative length means all.</summary>
    public static T[] Shuffle<T>(this T[] array, int length = -1) =>
        (T[])array.Shuffle(length < 0 ? array.Length : length, Rng.Range);

    public static T[] Shuffle<T>(this T[] array, Random generator, int count = -1) =>
        (T[])array.Shuffle(count < 0 ? array.Length : count, generator.Next);

    /// <summary>Shuffles a window. Every step draws from the whole window, so some orders come more often.</summary>
    public static IList<T> Shuffle<T>(this IList<T> list, int from, int count) => list.ShuffleWindow(from, count, Rng.Range);

    public static T[] Shuffle<T>(this T[] array, Random generator, int from, int count) =>
        (T[])array.ShuffleWindow(from, count, generator.Next);

    private static IList<T> Shuffle<T>(this IList<T> list, int count, Func<int, int, int> draw)
    {
        // Each place is drawn from those not yet settled, then left alone. With count 4, i runs
        // from 0 to 2, since the last element has no other to swap with; a count of 0 or 1 draws
        // nothing.
        for (var i = 0; i < count - 1; i++)
        {
            list.Swap(i, draw(i, count));
        }

        return list;
    }

    private static IList<T> ShuffleWindow<T>(this IList<T> list, int from, int count, Func<int, int, int> draw)
    {
        for (var i = 0; i < count - 1; i++)
        {
            // With from 2 and count 3, both steps draw from 2, 3 and 4, so an element already
            // placed can move again.
            list.Swap(from + i, draw(from, from + count));
        }

        return list;
    }

    private static void Swap<T>(this IList<T> list, int a, int b) => (list[a], list[b]) = (list[b], list[a]);
}
