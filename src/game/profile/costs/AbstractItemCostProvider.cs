/*
 * Answers price and unlock price from two independent tables, so an item may have one without the
 * other; an item missing from a table gives false.
 */
namespace Core.Items;

/// <summary>Looks prices up in two tables, which its subclasses fill.</summary>
public abstract class AbstractItemCostProvider : IItemCostProvider
{
    protected Dictionary<ItemReference, int> ItemCosts { get; } = [];

    protected Dictionary<ItemReference, int> ItemUnlockCosts { get; } = [];

    public bool TryGetPrice(ItemReference reference, out int price) => ItemCosts.TryGetValue(reference, out price);

    public bool TryGetUnlockPrice(ItemReference reference, out int price) => ItemUnlockCosts.TryGetValue(reference, out price);
}
