/*
 * Holds what an order asks for; the list can't be swapped after construction.
 */
using Core.Items;

namespace Game.OrderBoard.Records;

/// <summary>What somebody wants to have.</summary>
public sealed class OrderRecord(params IReadOnlyList<ConsumablePack> itemRequirements)
{
    public IReadOnlyList<ConsumablePack> ItemRequirements { get; } = itemRequirements;
}
