/*
 * Ends the window with a purchase or a search when the player lacks items. Buying one item or all
 * lacking ones runs through Buy, which fills Purchase before CloseWith sets LastResult and runs
 * the hide callbacks. A search is started first, and the window then closes with Nope, so no
 * purchase follows from it.
 */
using Core.Items;
using Game.Expedition.Search.Model;
using Game.Search;
using Game.Search.Strategy;

namespace Game.Buildings.UI;

/// <summary>What the player can do about things that they lack.</summary>
public sealed partial class UpgradeBuildingWindowModel
{
    private readonly List<BuildingItemData> _itemsDataBuff = [];

    [Inject]
    private SearchService SearchService { get; set; } = null!;

    [Inject(Optional = true)]
    private ISearchTracker? SearchTracker { get; set; }

    /// <summary>Asks to buy all that is missing.</summary>
    public void BuyAllItems()
    {
        if (MainPrice is { } price)
        {
            Buy(BuildingItems.Where(static slot => slot.IsLacking).Select(static slot => slot.BuildingItemData!), price, WindowResult.PurchaseAllItems);
        }
    }

    private void OnBuyItem(BuildingItemData item, ConsumablePack price) => Buy([item], price, WindowResult.PurchaseItem);

    private void Buy(IEnumerable<BuildingItemData> items, ConsumablePack price, WindowResult result)
    {
        // One buffer serves all purchases, and Purchase exposes it by reference: the next call
        // overwrites what an earlier reader still holds.
        _itemsDataBuff.Clear();
        _itemsDataBuff.AddRange(items);
        Purchase = (_itemsDataBuff, price);
        // If the check of the negated price fails, OpenBank replaces the purchase result, but
        // Purchase stays filled.
        CloseWith(ItemManager.Check(price, negate: true) ? result : WindowResult.OpenBank);
    }

    private void OnSearchItem(BuildingItemData item)
    {
        SearchTracker?.TrackSearch(item.Required.Reference, SearchSource.UPGRADE_BUILDING);
        SearchService.Search<SearchQuestItemStrategy>(new ItemReferenceSearchModel(item.Required.Reference, self: false));
        CloseWith(WindowResult.Nope);
    }
}
