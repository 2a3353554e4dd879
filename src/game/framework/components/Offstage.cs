namespace Core.Common.Components;

/// <summary>
/// Where a new object waits until it has been injected. It belongs to no scene, so nothing on the object runs too early.
/// </summary>
public static class Offstage
{
    public static Transform Place { get; } = new SceneObject("Offstage").Transform;
}
