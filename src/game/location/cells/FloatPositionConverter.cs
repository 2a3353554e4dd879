/*
 * Writes a FloatPosition as two numbers joined by a semicolon and reads them back in the same
 * order, with the invariant culture on both sides so that the decimal point never depends on the
 * player's language.
 */
using System.Globalization;
using Newtonsoft.Json;
using TextConverter = Core.JsonCore.Converters.JsonConverter<Game.Location.FloatPosition>;

namespace Game.Location;

/// <summary>A point as the text "12.5;-3.25".</summary>
public sealed class FloatPositionConverter : TextConverter
{
    /// <summary>
    /// Keeps at most four decimals and drops trailing zeros: 1.23456 becomes 1.2346, and 2.50
    /// becomes 2.5.
    /// </summary>
    protected override void Serialize(FloatPosition value, JsonWriter writer, JsonSerializer serializer) =>
        writer.WriteValue(string.Create(CultureInfo.InvariantCulture, $"{value.X:0.####};{value.Y:0.####}"));

    protected override FloatPosition Deserialize(string text)
    {
        // Text without a semicolon yields one part, so reading the second throws.
        var parts = text.Split(';');
        return new FloatPosition(
            float.Parse(parts[0], CultureInfo.InvariantCulture),
            float.Parse(parts[1], CultureInfo.InvariantCulture));
    }
}
