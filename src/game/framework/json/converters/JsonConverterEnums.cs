/*
 * Stores enums either by name or by number, with EnumJson holding what both converters share. They
 * differ in strictness: the one for names answers an unknown text with its fallback, while the one
 * for numbers throws. Both read names and numbers alike, so a member can change from one form to
 * the other and still read older data.
 */
using Newtonsoft.Json;

namespace Core.JsonCore.Converters;

/// <summary>An enum's value by its name. A text that names none reads as <see cref="Fallback"/>, which changes nothing.</summary>
public sealed class JsonConverterStringEnum(object? fallback) : JsonConverter
{
    public JsonConverterStringEnum()
        : this(null)
    {
    }

    public object? Fallback { get; } = fallback;

    public override bool CanConvert(Type objectType) => EnumJson.TypeOf(objectType).IsEnum;

    /// <summary>
    /// A value without a name is written as its digits, such as "7", which TryParse accepts on the
    /// way back.
    /// </summary>
    public override void WriteJson(JsonWriter writer, object? value, JsonSerializer serializer) => writer.WriteValue(value?.ToString());

    public override object? ReadJson(JsonReader reader, Type objectType, object? existingValue, JsonSerializer serializer)
    {
        var type = EnumJson.TypeOf(objectType);
        // Null gives the fallback too, but only where the declared type is nullable. A number too
        // large for a long arrives as another type and also ends in the fallback.
        return reader.TokenType switch
        {
            JsonToken.Null => objectType.IsNullable() ? Fallback : throw EnumJson.NoNull(reader, objectType),
            JsonToken.String => Enum.TryParse(type, (string)reader.Value!, out var value) ? value : Fallback,
            JsonToken.Integer => reader.Value is long number ? Enum.ToObject(type, number) : Fallback,
            _ => throw EnumJson.Unexpected(reader),
        };
    }
}

/// <summary>An enum's value by its number.</summary>
public sealed class JsonConverterIntEnum : JsonConverter
{
    public override bool CanConvert(Type objectType) => EnumJson.TypeOf(objectType).IsEnum;

    /// <summary>
    /// Converted to the underlying type first, so that the writer gets a plain number and not an
    /// enum.
    /// </summary>
    public override void WriteJson(JsonWriter writer, object? value, JsonSerializer serializer) =>
        writer.WriteValue(value is null ? null : Convert.ChangeType(value, Enum.GetUnderlyingType(value.GetType())));

    public override object? ReadJson(JsonReader reader, Type objectType, object? existingValue, JsonSerializer serializer)
    {
        var type = EnumJson.TypeOf(objectType);
        try
        {
            return reader.TokenType switch
            {
                JsonToken.Null => objectType.IsNullable() ? null : throw EnumJson.NoNull(reader, objectType),
                JsonToken.String => Enum.Parse(type, (string)reader.Value!),
                JsonToken.Integer => Enum.ToObject(type, reader.Value!),
                _ => throw EnumJson.Unexpected(reader),
            };
        }
        catch (Exception error) when (error is not JsonException)
        {
            // An unknown name or an oversized number gets the place added here. The filter lets a
            // JsonException from the switch pass unwrapped, since it already carries its place.
            throw new JsonException($"Error converting value {reader.Value} to type '{objectType}'.", reader, error);
        }
    }
}

internal static class EnumJson
{
    /// <summary>
    /// Unwraps a nullable enum, as the Enum methods need the enum type itself.
    /// </summary>
    public static Type TypeOf(Type declared) => Nullable.GetUnderlyingType(declared) ?? declared;

    public static JsonException NoNull(JsonReader reader, Type type) => new($"Cannot convert null value to {type}.", reader);

    public static JsonException Unexpected(JsonReader reader) =>
        new($"Unexpected token {reader.TokenType} when parsing enum.", reader);
}
