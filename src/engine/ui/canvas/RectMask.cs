using Engine.Scenes;

namespace Engine.Ui;

/// <summary>Cuts off what its object and all below it draw outside its rectangle; the pointer doesn't find it there.</summary>
public sealed class RectMask : Component;
