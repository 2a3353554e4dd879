namespace Engine.Assets;

/// <summary>Marks a field of a config that content must fill; the content check names those that are empty.</summary>
[AttributeUsage(AttributeTargets.Field)]
public sealed class NeededAttribute : Attribute;
