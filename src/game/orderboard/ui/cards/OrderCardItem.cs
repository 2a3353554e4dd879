using Core.Items;
using Engine.Drawing;
using Game.OrderBoard.Records;

namespace Game.OrderBoard.UI;

/// <summary>What the card of an order shows.</summary>
public sealed class OrderCardItem
{
    public Picture? Portrait { get; init; }

    public IReadOnlyList<OrderRequirementsPackItem> ItemRequirements { get; init; } = [];

    public IReadOnlyList<ConsumablePack> OrderRewards { get; init; } = [];

    /// <summary>Coins for all that the player lacks.</summary>
    public int OrderCost { get; set; }

    public required OrderRecord OrderRecord { get; init; }
}

/// <summary>One thing that is ordered.</summary>
public sealed class OrderRequirementsPackItem(ConsumablePack pack)
{
    public ConsumablePack Pack { get; } = pack;

    public bool IsInStock { get; set; }
}
