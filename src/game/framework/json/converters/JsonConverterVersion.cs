namespace Core.JsonCore.Converters;

/// <summary>A version such as "1.4.0". A text that is none reads as null.</summary>
public sealed class JsonConverterVersion : JsonConverter<Version>
{
    protected override Version? Deserialize(string text) => Version.TryParse(text, out var version) ? version : null;
}
