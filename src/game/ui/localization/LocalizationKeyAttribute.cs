namespace Core.Localization;

/// <summary>
/// Marks a field of a config that holds the key of a text, or what follows this prefix in one; the content check looks whether
/// there is one.
/// </summary>
[AttributeUsage(AttributeTargets.Field)]
public sealed class LocalizationKeyAttribute(string prefix = "") : Attribute
{
    /// <summary>The key of the text that the field's value asks for. A number is shown as it is.</summary>
    public string? Read(object? value) =>
        value is string { Length: > 0 } text && !text.All(char.IsAsciiDigit) ? prefix + text.Split(':')[0] : null;
}
