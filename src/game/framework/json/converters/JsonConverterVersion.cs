using Newtonsoft.Json;

namespace Core.JsonCore.Converters;

/// <summary>A version such as "1.4.0". Whatever is none reads as null.</summary>
public sealed class JsonConverterVersion : JsonConverter<Version>
{
    public override object? ReadJson(JsonReader reader, Type objectType, object? existingValue, JsonSerializer serializer)
    {
        var version = Version.TryParse(reader.Value as string, out var known) ? known : null;
        reader.Skip();
        return version;
    }
}
