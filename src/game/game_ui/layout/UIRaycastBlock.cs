namespace Game.UI;

/// <summary>Marks an element of the canvas through which the map can be touched, unless another one lies before it.</summary>
public sealed class UIRaycastBlock : Component;
