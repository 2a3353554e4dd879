using System.Numerics;

namespace Core.UI.Components;

/// <summary>An anchor at the place of its object. Subclasses say what it is called and when it can be found.</summary>
public abstract class BaseComponentAnchor : Component, IAnchorTransform
{
    public abstract string Id { get; }

    public object? Node { get; set; }

    public virtual Transform GetTransform() => Transform;

    public virtual Vector3 GetPosition() => Transform.Position;
}
