using Newtonsoft.Json;

namespace Game.Requirements;

/// <summary>Writes an operator as people do: ">=". A text that is none reads as one that is never met.</summary>
public sealed class JsonConverterOperator : global::Core.JsonCore.Converters.JsonConverter<Operator>
{
    private static readonly string[] _texts = ["==", "!=", "<", "<=", ">", ">=", "MOD"];

    protected override void Serialize(Operator value, JsonWriter writer, JsonSerializer serializer) =>
        writer.WriteValue(_texts.ElementAtOrDefault((int)value));

    protected override Operator Deserialize(string text) => (Operator)Array.IndexOf(_texts, text);
}
