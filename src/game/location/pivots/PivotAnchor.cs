using System.Numerics;
using Core.UI.Components;

namespace Game.Location;

/// <summary>An anchor of the canvas with points of its own, such as the one at which hints for it are shown.</summary>
public sealed class PivotAnchor : Anchor, IPivotProvider
{
    public IReadOnlyList<IPivot> Pivots { get; init; } = [];

    public Vector3 WorldPosition
    {
        get => Transform.Position;
        set => Transform.Position = value;
    }
}
