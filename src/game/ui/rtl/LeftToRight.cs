namespace Core.UI.Components.RTL;

/// <summary>Marks what lies the same way in every language, as numbers do.</summary>
public sealed class LeftToRight : Component;
