using System.Numerics;
using Core.Items;

namespace Game.FlyItems;

/// <summary>For items that something on the map gives.</summary>
public sealed class LocationTransactionContext(Vector3 worldPosition, FlowSource? animationSource = null)
    : TransactionContext(animationSource)
{
    public Vector3 WorldPosition { get; } = worldPosition;
}

/// <summary>For items that appear at a point of the map.</summary>
public sealed class PositionTransactionContext(Vector3 source, FlowSource? animationSource = null)
    : TransactionContext(animationSource)
{
    public Vector3 Source { get; } = source;
}
