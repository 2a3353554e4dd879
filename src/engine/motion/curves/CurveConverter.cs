/*
 * Turns a curve into JSON and back, building each read curve through its constructor, which sorts
 * the keys and fills in missing slopes.
 */
using Newtonsoft.Json;
using Newtonsoft.Json.Linq;

namespace Engine.Motion;

/// <summary>Reads and writes a curve as a list of points; never called by hand.</summary>
internal sealed class CurveConverter : JsonConverter<Curve>
{
    public override Curve? ReadJson(
        JsonReader reader, Type objectType, Curve? existing, bool hasExisting, JsonSerializer serializer)
    {
        var token = JToken.Load(reader);
        // A bare number becomes one key at time 0, so 3 evaluates to 3 at any time, before 0 as
        // well.
        return token.Type switch
        {
            JTokenType.Null => null,
            JTokenType.Integer or JTokenType.Float => new Curve((0, (float)token)),
            _ => new Curve(token.Select(ReadKey)),
        };
    }

    public override void WriteJson(JsonWriter writer, Curve? curve, JsonSerializer serializer)
    {
        writer.WriteStartArray();
        foreach (var key in curve?.Keys ?? [])
        {
            writer.WriteStartArray();
            // Slopes worked out for soft points are written too, so [0.5, 1.2] comes back with
            // four numbers and fixed slopes; the order must match ReadKey.
            foreach (var number in (float[])[key.Time, key.Value, key.SlopeIn, key.SlopeOut])
            {
                writer.WriteValue(number);
            }

            writer.WriteEndArray();
        }

        writer.WriteEndArray();
    }

    /// <summary>
    /// Two numbers leave both slopes NaN for CurveSlopes to fill; other counts than two or four
    /// throw, naming the point's path.
    /// </summary>
    private static CurveKey ReadKey(JToken point) => point.ToObject<float[]>() switch
    {
        [var time, var value] => new CurveKey(time, value),
        [var time, var value, var slopeIn, var slopeOut] => new CurveKey(time, value, slopeIn, slopeOut),
        _ => throw new JsonSerializationException(
            $"{point.Path}: a point of a curve is [time, value] or [time, value, slope before, slope after]."),
    };
}
