/*
 * Computes its position from the root on each request, so it follows a moving object; once the
 * root is missing or destroyed, reads give zero and writes are ignored.
 */
using System.Numerics;

namespace Game.Location;

public sealed class Pivot(PivotType pivotType, Transform? rootTransform, Vector3 offset = default) : IPivot
{
    private Vector3 _offset = offset;

    public PivotType PivotType { get; } = pivotType;

    public Vector3 WorldPosition
    {
        get => TryGetWorldPosition(out var position) ? position : Vector3.Zero;
        set
        {
            if (HasRoot)
            {
                // With the root at x = 10, setting x = 12 stores 2; after the root moves to 20,
                // the pivot reads 22.
                _offset = value - rootTransform!.Position;
            }
        }
    }

    public bool IsActive => HasRoot && rootTransform!.SceneObject.IsActive;

    private bool HasRoot => rootTransform is { IsDestroyed: false };

    public bool TryGetWorldPosition(out Vector3 position)
    {
        position = HasRoot ? rootTransform!.Position + _offset : Vector3.Zero;
        return HasRoot;
    }
}
