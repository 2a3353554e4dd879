/*
 * Walks the registered providers in order and returns the first price found, so an earlier
 * provider hides a later one's price for the same item. Price and unlock price are searched
 * separately and may come from different providers.
 */
namespace Core.Items;

/// <summary>Asks all who know prices, the first registered one first.</summary>
public sealed class ItemCostManager
{
    private readonly List<IItemCostProvider> _providers = [];

    public void Register(IItemCostProvider provider) => _providers.Add(provider);

    public void Unregister(IItemCostProvider provider) => _providers.Remove(provider);

    public int GetPrice(ItemReference reference)
    {
        foreach (var provider in _providers)
        {
            if (provider.TryGetPrice(reference, out var price))
            {
                return price;
            }
        }

        // Also reached when nobody has registered yet; there is no default price.
        throw new ArgumentException($"No price found for item {reference}");
    }

    public int GetUnlockPrice(ItemReference reference)
    {
        foreach (var provider in _providers)
        {
            if (provider.TryGetUnlockPrice(reference, out var price))
            {
                return price;
            }
        }

        throw new ArgumentException($"No unlock price found for item {reference}");
    }
}
