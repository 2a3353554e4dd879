using System.Numerics;
using Core.Items;
using Core.UI.Components;

namespace Game.Merge;

/// <summary>Makes a place on the screen the target for everything about one item.</summary>
public sealed class MergeItemAnchor(ItemReference itemReference, Transform transform) : IAnchorTransform
{
    public string Id => itemReference.Guid;

    public object? Node { get; set; }

    public Vector3 GetPosition() => transform.Position;

    public Transform GetTransform() => transform;
}
