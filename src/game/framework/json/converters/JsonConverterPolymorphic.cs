/*
 * Hands both directions to PolymorphicJson, which reads an object as the class that its "__type"
 * names, or as T if that key is missing or unknown.
 */
using Newtonsoft.Json;

namespace Core.JsonCore.Converters;

/// <summary>One object of one of several classes.</summary>
public sealed class JsonConverterPolymorphic<T> : JsonConverter
{
    public override bool CanConvert(Type objectType) => true;

    public override void WriteJson(JsonWriter writer, object? value, JsonSerializer serializer) =>
        PolymorphicJson.Write(writer, value, serializer);

    public override object? ReadJson(JsonReader reader, Type objectType, object? existingValue, JsonSerializer serializer) =>
        PolymorphicJson.Read<T>(reader, serializer, typeof(T));
}
