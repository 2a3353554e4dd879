using Newtonsoft.Json;

namespace Core.JsonCore.Converters;

/// <summary>A list of objects of several classes. Those of unknown classes are left out when it is read.</summary>
public sealed class JsonConverterPolymorphicList<T> : ListJsonConverter<IList<T>, T>
{
    protected override IList<T> Create(Type declared) => new List<T>();

    protected override IEnumerable<T> Items(IList<T> collection) => collection;

    protected override void Add(IList<T> collection, T item) => collection.Add(item);

    protected override void WriteItem(JsonWriter writer, T item, JsonSerializer serializer) =>
        PolymorphicJson.Write(writer, item, serializer);

    protected override T? ReadItem(JsonReader reader, JsonSerializer serializer) => (T?)PolymorphicJson.Read<T>(reader, serializer);
}
