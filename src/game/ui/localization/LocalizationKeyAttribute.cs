namespace Core.Localization;

/// <summary>Marks a field of a config that holds the key of a text; the content check looks whether there is one.</summary>
[AttributeUsage(AttributeTargets.Field)]
public sealed class LocalizationKeyAttribute : Attribute;
