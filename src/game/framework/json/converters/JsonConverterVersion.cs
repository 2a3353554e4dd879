namespace Core.JsonCore.Converters;

/// <summary>A version such as "1.4.0".</summary>
public sealed class JsonConverterVersion : JsonConverter<Version>
{
    protected override Version Deserialize(string text) => new(text);
}
