using Core.Items;

namespace Game.Expedition;

/// <summary>Owns some items whose amounts stay in their location, wherever the player is.</summary>
public sealed class ExpeditionItemProvider(ExpeditionRecord record, IReadOnlyList<ItemReference> items) : AbstractItemProvider
{
    public override ItemProfile Profile => record.Items;

    public override IEnumerable<ItemReference> Items => items;
}

/// <summary>Knows the prices that a location's config lists.</summary>
public sealed class ExpeditionItemCostProvider : AbstractItemCostProvider
{
    public ExpeditionItemCostProvider(ExpeditionConfig config)
    {
        foreach (var cost in config.ItemsCosts)
        {
            ItemCosts[cost.Item] = cost.Price;
            ItemUnlockCosts[cost.Item] = cost.UnlockPrice;
        }
    }
}
