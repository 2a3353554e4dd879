using Newtonsoft.Json;

namespace Game.Requirements;

/// <summary>Compares a measured value with a required one.</summary>
public abstract class Requirement<T> : IRequirement
{
    [JsonConverter(typeof(JsonConverterOperator))]
    private readonly Operator _operator;
    private readonly T _value = default!;

    public Operator Operator => _operator;

    public T Value => _value;

    /// <summary>What is measured, for logs.</summary>
    public string Parameter => GetType().Name.Replace("Requirement", "");

    public override string ToString() => Parameter;
}
