namespace Game.UI;

/// <summary>Marks an element of the canvas that keeps the map behind it from being touched.</summary>
public sealed class UIRaycastBlock : Component;
