/*
 * Writes a collection as one JSON array and reads it back item by item into a new instance; the
 * existing value is not filled. Subclasses list the items and add one, and may replace how the
 * collection is created and how an item is written or read.
 */
using Newtonsoft.Json;

namespace Core.JsonCore.Converters;

/// <summary>A collection as an array.</summary>
public abstract class ListJsonConverter<TCollection, TItem> : JsonConverter
    where TCollection : class
{
    public override bool CanConvert(Type objectType) => typeof(TCollection).IsAssignableFrom(objectType);

    public override void WriteJson(JsonWriter writer, object? value, JsonSerializer serializer)
    {
        writer.WriteStartArray();
        foreach (var item in Items((TCollection)value!))
        {
            WriteItem(writer, item, serializer);
        }

        writer.WriteEndArray();
    }

    public override object ReadJson(JsonReader reader, Type objectType, object? existingValue, JsonSerializer serializer)
    {
        var collection = Create(objectType);
        if (reader.TokenType == JsonToken.Null)
        {
            return collection;
        }

        JsonException.ThrowUnless(JsonToken.StartArray, reader);
        while (reader.Read() && reader.TokenType != JsonToken.EndArray)
        {
            // Null items are left out, so an array of an object, a null and an object gives two
            // items; a number such as 0 is kept. ReadItem must leave the reader on the item's last
            // token, since the loop reads on from there.
            if (ReadItem(reader, serializer) is { } item)
            {
                Add(collection, item);
            }
        }

        return collection;
    }

    /// <summary>
    /// Needs a concrete declared type with a parameterless constructor; an interface would throw.
    /// JsonConverterPolymorphicList overrides this and makes a List.
    /// </summary>
    protected virtual TCollection Create(Type declared) => (TCollection)Activator.CreateInstance(declared)!;

    protected abstract IEnumerable<TItem> Items(TCollection collection);

    protected abstract void Add(TCollection collection, TItem item);

    protected virtual void WriteItem(JsonWriter writer, TItem item, JsonSerializer serializer) =>
        serializer.Serialize(writer, item, typeof(TItem));

    /// <summary>The next item; none leaves it out.</summary>
    protected virtual TItem? ReadItem(JsonReader reader, JsonSerializer serializer) => serializer.Deserialize<TItem>(reader);
}
