namespace Core.Localization;

/// <summary>
/// Marks a field of a config that holds the key of a text, or what follows this prefix in one; the content check looks whether
/// there is one.
/// </summary>
[AttributeUsage(AttributeTargets.Field)]
public sealed class LocalizationKeyAttribute(string prefix = "") : Attribute
{
    public string Prefix { get; } = prefix;
}
