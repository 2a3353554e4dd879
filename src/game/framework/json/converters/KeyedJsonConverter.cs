/*
 * Writes a dictionary as one JSON object and reads it back member by member into a new instance.
 * The loops are here; subclasses turn keys into names and back, and may replace how values are
 * written and read or refuse single entries.
 */
using System.Collections;
using System.Diagnostics.CodeAnalysis;
using Newtonsoft.Json;

namespace Core.JsonCore.Converters;

/// <summary>A dictionary as an object, with the keys as its members' names.</summary>
public abstract class KeyedJsonConverter<TKey, TValue> : JsonConverter
    where TKey : notnull
{
    public override bool CanConvert(Type objectType) => typeof(IDictionary<TKey, TValue>).IsAssignableFrom(objectType);

    public override void WriteJson(JsonWriter writer, object? value, JsonSerializer serializer)
    {
        writer.WriteStartObject();
        foreach (var (key, item) in (IDictionary<TKey, TValue>)value!)
        {
            writer.WritePropertyName(WriteKey(key));
            WriteValue(writer, item, serializer);
        }

        writer.WriteEndObject();
    }

    public override object ReadJson(JsonReader reader, Type objectType, object? existingValue, JsonSerializer serializer)
    {
        // The declared type itself is created, so it must be a concrete class with a parameterless
        // constructor that also implements the non-generic IDictionary. As this comes before the
        // null check, null reads as an empty dictionary.
        var dictionary = (IDictionary)Activator.CreateInstance(objectType)!;
        if (reader.TokenType == JsonToken.Null)
        {
            return dictionary;
        }

        JsonException.ThrowUnless(JsonToken.StartObject, reader);
        while (reader.Read() && reader.TokenType == JsonToken.PropertyName)
        {
            var name = (string)reader.Value!;
            reader.Read();
            // The value goes first because reading it moves the reader past it. If a refused key
            // came first, the reader would stay at the start of an object value, and that object's
            // members would pass for entries.
            if (TryReadValue(name, reader, serializer, out var value) && TryReadKey(name, out var key))
            {
                // Add doesn't overwrite, so in a Dictionary a key that occurs twice throws.
                dictionary.Add(key, value);
            }
        }

        return dictionary;
    }

    protected abstract string WriteKey(TKey key);

    protected abstract bool TryReadKey(string name, [NotNullWhen(true)] out TKey? key);

    protected virtual void WriteValue(JsonWriter writer, TValue value, JsonSerializer serializer) =>
        serializer.Serialize(writer, value, typeof(TValue));

    protected virtual bool TryReadValue(string name, JsonReader reader, JsonSerializer serializer, out TValue? value)
    {
        value = serializer.Deserialize<TValue>(reader);
        return true;
    }
}
