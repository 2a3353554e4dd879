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
        switch (token.Type)
        {
            case JTokenType.Null:
                return null;
            case JTokenType.Integer or JTokenType.Float:
                return Curve.Constant((float)token);
        }

        var points = token.ToObject<float[][]>();
        if (points is null || points.Any(point => point.Length is not (2 or 4)))
        {
            throw new JsonSerializationException(
                $"{token.Path}: a curve is a list of [time, value] or [time, value, slope before, slope after].");
        }

        return points.All(point => point.Length == 2)
            ? Curve.Through(points.Select(point => (point[0], point[1])))
            : new Curve(points.Select(point => new CurveKey(point[0], point[1], point.ElementAtOrDefault(2), point.ElementAtOrDefault(3))));
    }

    public override void WriteJson(JsonWriter writer, Curve? curve, JsonSerializer serializer)
    {
        writer.WriteStartArray();
        foreach (var key in curve?.Keys ?? [])
        {
            writer.WriteStartArray();
            foreach (var number in (float[])[key.Time, key.Value, key.SlopeIn, key.SlopeOut])
            {
                writer.WriteValue(number);
            }

            writer.WriteEndArray();
        }

        writer.WriteEndArray();
    }
}
