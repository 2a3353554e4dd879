using System.Numerics;

namespace Game.Location;

/// <summary>A named point that moves with its object.</summary>
public interface IPivot
{
    PivotType PivotType { get; }

    Vector3 WorldPosition { get; }

    /// <summary>Whether the object it belongs to is there to be seen.</summary>
    bool IsActive { get; }

    /// <summary>False when the object is gone.</summary>
    bool TryGetWorldPosition(out Vector3 position);
}

/// <summary>Something with named points.</summary>
public interface IPivotProvider
{
    IReadOnlyList<IPivot> Pivots { get; }

    Vector3 WorldPosition { get; set; }
}
