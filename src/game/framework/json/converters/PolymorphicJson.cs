using Newtonsoft.Json;
using Newtonsoft.Json.Linq;

namespace Core.JsonCore.Converters;

/// <summary>Objects that begin with their class's key.</summary>
internal static class PolymorphicJson
{
    private const string Key = "__type";

    public static void Write(JsonWriter writer, object? value, JsonSerializer serializer)
    {
        if (value is null)
        {
            writer.WriteNull();
            return;
        }

        var json = JObject.FromObject(value, serializer);
        if (JsonPolymorphBuilder.GetTarget(value.GetType()) is { Length: > 0 } key)
        {
            json.AddFirst(new JProperty(Key, key));
        }

        json.WriteTo(writer);
    }

    /// <summary>Reads an object of the class that it names, or else of the given one; without one it is left out.</summary>
    public static object? Read<T>(JsonReader reader, JsonSerializer serializer, Type? otherwise = null)
    {
        if (reader.TokenType == JsonToken.Null)
        {
            return null;
        }

        JsonException.ThrowUnless(JsonToken.StartObject, reader);
        var path = reader.Path;
        var (key, json) = ReadKey(reader);
        if ((JsonPolymorphBuilder.GetClass(key) ?? otherwise) is { } type && type.IsAssignableTo(typeof(T)))
        {
            return serializer.Deserialize(json, type);
        }

        json.Skip();
        Json.TellLeftOut($"{path}: {key}");
        return null;
    }

    // The game writes the key first. Files from elsewhere may have it anywhere, and then the whole object must be looked at.
    private static (string? Key, JsonReader Members) ReadKey(JsonReader reader)
    {
        reader.Read();
        if (reader.TokenType == JsonToken.PropertyName && (string)reader.Value! == Key)
        {
            return (reader.ReadAsString(), new RestOfObjectReader(reader, repeats: false));
        }

        var json = JObject.Load(new RestOfObjectReader(reader, repeats: true));
        var key = (string?)json[Key];
        json.Remove(Key);
        return (key, json.CreateReader());
    }
}
