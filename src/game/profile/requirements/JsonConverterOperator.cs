using Newtonsoft.Json;

namespace Game.Requirements;

/// <summary>Writes an operator as its sign. An unknown sign reads as an operator that is never met.</summary>
public sealed class JsonConverterOperator : global::Core.JsonCore.Converters.JsonConverter<Operator>
{
    private static readonly string[] SIGNS = ["==", "!=", "<", "<=", ">", ">=", "MOD"];

    protected override void Serialize(Operator value, JsonWriter writer, JsonSerializer serializer) =>
        writer.WriteValue(SIGNS[(int)value]);

    protected override Operator Deserialize(string text) => (Operator)Array.IndexOf(SIGNS, text);
}
