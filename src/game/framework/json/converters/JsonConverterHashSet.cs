/*
 * Plugs a set into the array loop of ListJsonConverter; an item that occurs twice in the array
 * ends up in the set once.
 */
namespace Core.JsonCore.Converters;

/// <summary>A set as an array.</summary>
public sealed class JsonConverterHashSet<T> : ListJsonConverter<ISet<T>, T>
{
    protected override IEnumerable<T> Items(ISet<T> collection) => collection;

    protected override void Add(ISet<T> collection, T item) => collection.Add(item);
}
