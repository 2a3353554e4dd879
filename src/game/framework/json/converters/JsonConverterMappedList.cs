namespace Core.JsonCore.Converters;

/// <summary>A dictionary whose values know their keys, as an array of the values alone.</summary>
public sealed class JsonConverterMappedList<TValue> : ListJsonConverter<IDictionary<string, TValue>, TValue>
    where TValue : IMappedListEntry
{
    protected override IEnumerable<TValue> Items(IDictionary<string, TValue> collection) => collection.Values;

    protected override void Add(IDictionary<string, TValue> collection, TValue item) => collection.Add(item.Key, item);
}
