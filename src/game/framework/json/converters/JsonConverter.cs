/*
 * Base for converters of values that are stored as text. WriteJson and ReadJson deal with nulls,
 * wrong types and errors, and hand the rest to Serialize and Deserialize, which a derived class
 * overrides as needed.
 */
using Newtonsoft.Json;
using Newtonsoft.Json.Linq;

namespace Core.JsonCore.Converters;

/// <summary>A value that has a text form.</summary>
public abstract class JsonConverter<T> : JsonConverter
{
    /// <summary>
    /// Matches the exact type only, so classes derived from T are not covered.
    /// </summary>
    public override bool CanConvert(Type objectType) => objectType == typeof(T);

    public override void WriteJson(JsonWriter writer, object? value, JsonSerializer serializer)
    {
        switch (value)
        {
            case null:
                writer.WriteNull();
                break;
            case T typed:
                Serialize(typed, writer, serializer);
                break;
            default:
                throw new JsonException($"Expected {typeof(T)} object value");
        }
    }

    public override object? ReadJson(JsonReader reader, Type objectType, object? existingValue, JsonSerializer serializer)
    {
        if (reader.TokenType == JsonToken.Null)
        {
            return null;
        }

        var kind = reader.TokenType == JsonToken.String ? "string" : "object";
        try
        {
            // An object is loaded whole and passed on as its JSON text. Another token, such as a
            // number, makes the load throw and is reported below.
            return Deserialize(reader.TokenType == JsonToken.String ? (string)reader.Value! : JObject.Load(reader).ToString());
        }
        catch (Exception error)
        {
            throw new JsonException($"Error parsing {typeof(T)} {kind}: {reader.Value}", reader, error);
        }
    }

    protected virtual void Serialize(T value, JsonWriter writer, JsonSerializer serializer) => writer.WriteValue(value!.ToString());

    /// <summary>
    /// Unless overridden, whatever was stored reads as the default of T.
    /// </summary>
    protected virtual T? Deserialize(string text) => default;
}
