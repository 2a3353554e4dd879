/*
 * Stores a vector as one string, its parts joined by semicolons. Both converters go through
 * VectorText, which rounds to three decimals when writing and insists on enough parts when
 * reading, so a part can come back changed by up to about 0.0005.
 */
using System.Globalization;
using System.Numerics;
using Newtonsoft.Json;

namespace Core.JsonCore.Converters;

/// <summary>A vector such as "1.235;-0.5".</summary>
public sealed class JsonConverterVector2 : JsonConverter<Vector2>
{
    protected override void Serialize(Vector2 value, JsonWriter writer, JsonSerializer serializer) =>
        writer.WriteValue(VectorText.Join(value.X, value.Y));

    protected override Vector2 Deserialize(string text) => new(VectorText.Split(text, 2));
}

/// <summary>A vector such as "1;2.5;0".</summary>
public sealed class JsonConverterVector3 : JsonConverter<Vector3>
{
    protected override void Serialize(Vector3 value, JsonWriter writer, JsonSerializer serializer) =>
        writer.WriteValue(VectorText.Join(value.X, value.Y, value.Z));

    protected override Vector3 Deserialize(string text) => new(VectorText.Split(text, 3));
}

internal static class VectorText
{
    /// <summary>
    /// Accepts more than Join writes, such as "5-" for -5. A comma counts as a thousands mark, so
    /// "1,5" reads as 15.
    /// </summary>
    private const NumberStyles Style = NumberStyles.Float | NumberStyles.AllowThousands | NumberStyles.AllowTrailingSign;

    public static string Join(params ReadOnlySpan<double> parts)
    {
        var texts = new string[parts.Length];
        for (var i = 0; i < parts.Length; i++)
        {
            texts[i] = Math.Round(parts[i], 3).ToString(CultureInfo.InvariantCulture);
        }

        return string.Join(';', texts);
    }

    public static float[] Split(string text, int count)
    {
        var parts = text.Split(';');
        // Parts beyond the count are ignored: "1;2;3" read as a Vector2 gives (1, 2).
        return parts.Length < count
            ? throw new FormatException($"'{text}' has fewer than {count} parts.")
            : Array.ConvertAll(parts[..count], part => float.Parse(part, Style, CultureInfo.InvariantCulture));
    }
}
