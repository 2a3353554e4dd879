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
    public static object? Read(JsonReader reader, JsonSerializer serializer, Type? otherwise = null)
    {
        if (reader.TokenType == JsonToken.Null)
        {
            return null;
        }

        var path = reader.Path;
        var json = JObject.Load(reader);
        var key = (string?)json[Key];
        json.Remove(Key);
        if ((JsonPolymorphBuilder.GetClass(key) ?? otherwise) is not { } type)
        {
            Json.TellLeftOut($"{path}: {key}");
            return null;
        }

        return serializer.Deserialize(json.CreateReader(), type);
    }
}
