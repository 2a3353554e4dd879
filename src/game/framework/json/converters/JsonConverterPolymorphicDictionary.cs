using Newtonsoft.Json;

namespace Core.JsonCore.Converters;

/// <summary>A dictionary of objects of several classes. Those of unknown classes are left out when it is read.</summary>
public sealed class JsonConverterPolymorphicDictionary<T> : JsonConverterDictionary<T>
{
    protected override void WriteValue(JsonWriter writer, T value, JsonSerializer serializer) =>
        PolymorphicJson.Write(writer, value, serializer);

    protected override bool TryReadValue(string name, JsonReader reader, JsonSerializer serializer, out T? value)
    {
        // Records are named by their classes, so one damaged word loses none of them.
        value = (T?)PolymorphicJson.Read<T>(reader, serializer, JsonPolymorphBuilder.GetClass(name));
        return value is not null;
    }
}
