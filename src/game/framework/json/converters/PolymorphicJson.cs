using Newtonsoft.Json;
using Newtonsoft.Json.Linq;
using Newtonsoft.Json.Serialization;

namespace Core.JsonCore.Converters;

/// <summary>Objects that begin with their class's key.</summary>
internal static class PolymorphicJson
{
    public const string Key = "__type";

    // What this thread is about to write with its key.
    [ThreadStatic]
    private static object? s_keyed;

    public static void Write(JsonWriter writer, object? value, JsonSerializer serializer)
    {
        s_keyed = value;
        serializer.Serialize(writer, value);
        s_keyed = null;
    }

    /// <summary>The member that holds the key of a class, before all others; none for a class without one.</summary>
    public static JsonProperty? KeyMember(Type type) => JsonPolymorphBuilder.GetTarget(type) is { Length: > 0 } key
        ? new JsonProperty
        {
            PropertyName = Key,
            PropertyType = typeof(string),
            DeclaringType = type,
            ValueProvider = new KeyProvider(key),
            Readable = true,
            Ignored = false,
            ShouldSerialize = value => ReferenceEquals(value, s_keyed),
        }
        : null;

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

    private sealed class KeyProvider(string key) : IValueProvider
    {
        public object GetValue(object target) => key;

        public void SetValue(object target, object? value) => throw new NotSupportedException();
    }
}
