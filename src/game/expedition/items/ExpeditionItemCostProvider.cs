/*
 * Copies the price and unlock price of each item from the config when constructed; a repeated item
 * keeps its last entry.
 */
using Core.Items;

namespace Game.Expedition;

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
