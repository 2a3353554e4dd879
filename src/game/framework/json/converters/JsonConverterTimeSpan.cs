/*
 * Stores a span in the constant "c" format, so that a day and 90 seconds give "1.00:01:30" in
 * every culture; a malformed text throws.
 */
using System.Globalization;
using Newtonsoft.Json;

namespace Core.JsonCore.Converters;

/// <summary>A time span such as "00:01:30".</summary>
public sealed class JsonConverterTimeSpan : JsonConverter<TimeSpan>
{
    protected override void Serialize(TimeSpan value, JsonWriter writer, JsonSerializer serializer) =>
        writer.WriteValue(value.ToString("c", CultureInfo.InvariantCulture));

    protected override TimeSpan Deserialize(string text) => TimeSpan.Parse(text, CultureInfo.InvariantCulture);
}
