/*
 * Writes ints, enums and longs as raw shell calls instead of plain JSON numbers, and takes no part
 * in reading.
 */
using System.Globalization;
using Newtonsoft.Json;

namespace Core.JsonCore.Converters;

/// <summary>Writes whole numbers in the notation of a document database's shell: NumberInt(7), NumberLong(7).</summary>
public sealed class JsonConverterMongo(bool write) : JsonConverter
{
    private readonly bool _write = write;

    public override bool CanRead => false;

    /// <summary>
    /// Enums and longs are taken in either mode, plain ints only with the flag set; otherwise they
    /// stay ordinary numbers.
    /// </summary>
    public override bool CanConvert(Type objectType) =>
        objectType.IsEnum || objectType == typeof(long) || (_write && objectType == typeof(int));

    public override void WriteJson(JsonWriter writer, object? value, JsonSerializer serializer)
    {
        switch (value)
        {
            case null:
                writer.WriteNull();
                break;
            case int or Enum:
                // An enum goes out by its number, so a member worth 3 gives NumberInt(3). It is
                // written raw because WriteValue would put the text in quotes.
                writer.WriteRawValue($"NumberInt({Convert.ToInt64(value, CultureInfo.InvariantCulture)})");
                break;
            case long number:
                writer.WriteRawValue($"NumberLong({number})");
                break;
        }
    }

    public override object ReadJson(JsonReader reader, Type objectType, object? existingValue, JsonSerializer serializer) =>
        throw new NotSupportedException();
}
