using Newtonsoft.Json;

namespace Core.JsonCore.Converters;

/// <summary>A dictionary of objects of several classes. Those of unknown classes are left out when it is read.</summary>
public sealed class JsonConverterPolymorphicDictionary<T> : JsonConverterDictionary<T>
{
    protected override void WriteValue(JsonWriter writer, T value, JsonSerializer serializer) =>
        PolymorphicJson.Write(writer, value, serializer);

    protected override bool TryReadValue(JsonReader reader, JsonSerializer serializer, out T? value)
    {
        value = (T?)PolymorphicJson.Read<T>(reader, serializer);
        return value is not null;
    }
}
