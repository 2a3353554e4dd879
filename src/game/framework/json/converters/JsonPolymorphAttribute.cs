namespace Core.JsonCore.Converters;

/// <summary>Gives a class the key that saved files carry in "__type".</summary>
[AttributeUsage(AttributeTargets.Class, Inherited = false)]
public sealed class JsonPolymorphAttribute(string type) : Attribute
{
    /// <summary>Stands for the class's own short name.</summary>
    public const string TYPE = "$Type";

    public string Type { get; } = type;
}
