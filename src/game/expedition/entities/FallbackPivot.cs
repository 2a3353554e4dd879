using System.Numerics;
using Game.Location;

namespace Game.Expedition.Entities;

/// <summary>Stands in for a pivot that an object lacks.</summary>
public sealed class FallbackPivot(PivotType pivotType, Vector3 worldPosition) : IPivot
{
    public PivotType PivotType => pivotType;

    public Vector3 WorldPosition => worldPosition;

    public bool IsActive => true;

    public bool TryGetWorldPosition(out Vector3 position)
    {
        position = worldPosition;
        return true;
    }
}
