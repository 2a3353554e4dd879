namespace Core.Items;

/// <summary>Knows prices of some items.</summary>
public interface IItemCostProvider
{
    bool TryGetPrice(ItemReference reference, out int price);

    bool TryGetUnlockPrice(ItemReference reference, out int price);
}
