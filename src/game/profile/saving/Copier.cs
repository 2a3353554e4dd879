/*
 * Makes deep copies of collections, with one class for each shape. A copier passes its elements to
 * CopyValue, which returns null and fixed values as they are and otherwise asks SavedCopy for the
 * copier of the value's runtime class. Nested collections are thus copied on the way down.
 */
namespace Core.PlayerProfile;

/// <summary>Copies objects of one class.</summary>
internal abstract class Copier
{
    public abstract object Copy(object source);

    /// <summary>Copies what may also be null, fixed, or of a class that only the value itself knows.</summary>
    protected static T CopyValue<T>(T value) => value is null || Fixed<T>.Is
        ? value
        : (T)SavedCopy.CopierOf(value.GetType()).Copy(value);

    /// <summary>
    /// A static field of a generic class is computed once for each T, so SavedCopy.IsFixed isn't
    /// asked again for every element.
    /// </summary>
    private static class Fixed<T>
    {
        public static readonly bool Is = SavedCopy.IsFixed(typeof(T));
    }
}

internal sealed class FixedCopier : Copier
{
    public override object Copy(object source) => source;
}

internal sealed class ArrayCopier<T> : Copier
{
    public override object Copy(object source) => Array.ConvertAll((T[])source, CopyValue);
}

internal sealed class ListCopier<T> : Copier
{
    public override object Copy(object source) => ((List<T>)source).ConvertAll(CopyValue);
}

internal sealed class HashSetCopier<T> : Copier
{
    public override object Copy(object source)
    {
        var set = (HashSet<T>)source;
        // The comparer goes along, or the copy could find and merge elements by other rules than
        // the source.
        return new HashSet<T>(set.Select(CopyValue), set.Comparer);
    }
}

internal sealed class DictionaryCopier<TKey, TValue> : Copier
    where TKey : notnull
{
    public override object Copy(object source)
    {
        var dictionary = (Dictionary<TKey, TValue>)source;
        var copy = new Dictionary<TKey, TValue>(dictionary.Count, dictionary.Comparer);
        foreach (var (key, value) in dictionary)
        {
            // The key is shared with the source; only the value is copied.
            copy.Add(key, CopyValue(value));
        }

        return copy;
    }
}
