using Engine.Scenes;

namespace Engine.Ui;

/// <summary>Lets the pointer find what a canvas draws. Without one beside it, a canvas is only to be looked at.</summary>
public sealed class PointerTarget : Component;
