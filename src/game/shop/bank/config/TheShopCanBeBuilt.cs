/*
 * Checks the shop's content and reports each fault with the place where it was found. Check first
 * makes sure that every config has the tabs the game opens, then goes through the tabs for their
 * choices and containers, and last through the items, which it matches with products and the
 * store's catalogue. FindFaults only yields the texts about an item; Check turns them into
 * failures.
 */
using Bank.View;
using Core.Items;
using Core.Purchasing.Runtime;
using Core.Purchasing.Store;
using Engine.Assets;

namespace Bank;

/// <summary>Every player finds tiles on every tab, and each tile gives something that the store sells.</summary>
public sealed class TheShopCanBeBuilt : IContentRule
{
    public void Check(ContentCheck content)
    {
        content.TellApart<Product>("product", product => product.ID);
        var products = content.Find<Product>().Select(found => found.Value).Distinct().ToList();
        var sold = content.Find<CatalogueProduct>().Select(found => found.Value.ID).ToHashSet();
        foreach (var (bank, place) in content.Find<BankConfig>())
        {
            foreach (var tab in new[] { BankPopupModel.COIN, BankPopupModel.ENERGY }.Where(tab => bank.Get(tab) is null))
            {
                content.Fail(place, $"There is no tab '{tab}', which the game opens");
            }
        }

        foreach (var (tab, place) in content.Find<BankConfigData>())
        {
            CheckChoices(content, place, tab, tab.FoldedBank, choice => [.. choice.Bundles, .. choice.Packs]);
            CheckChoices(content, place, tab, tab.UnfoldedBank, choice => choice.Bundles);
            CheckRooms(content, place, tab);
        }

        foreach (var (item, place) in content.Find<BankItem>())
        {
            var product = item is BankProductItem { ProductID: var id } ? products.Find(product => product.ID == id) : null;
            // A product item needs both links: its ProductID must name a product, and that
            // product's StoreSpecificID must be in the catalogue.
            if (item is BankProductItem && (product is null || !sold.Contains(product.StoreSpecificID)))
            {
                content.Fail(place, $"Nobody sells what '{item.ID}' offers");
            }

            // Without a product, a consumable item's rewards count. A product item whose product
            // is missing ends with an empty list, so it is also told that it gives nothing.
            var packs = product?.Packs ?? (item as BankConsumableItem)?.Rewards ?? [];
            foreach (var fault in FindFaults(item, packs, product?.Discount ?? 0))
            {
                content.Fail(place, $"'{item.ID}' {fault}");
            }
        }
    }

    private static IEnumerable<string> FindFaults(BankItem item, IReadOnlyList<IPack> packs, int discount)
    {
        // All is true for an empty list too, so an item without packs is caught as well.
        if (packs.All(pack => pack.Empty))
        {
            yield return "gives nothing";
        }

        if (item is BankConsumableItem { Price.Empty: true })
        {
            yield return "has no price";
        }

        if (packs.Count > BundleView.MAX_PACKS)
        {
            yield return $"gives {packs.Count} things, but a tile shows {BundleView.MAX_PACKS} at most";
        }

        // Either badge is enough: Popular with Sale is 6, and 6 & 12 leaves 4. Consumable items
        // have no product, so their discount is 0 and they can't carry these badges.
        if (discount == 0 && (item.Sale & (BankSale.Sale | BankSale.Moar)) != 0)
        {
            yield return "promises more for the money, but its product has no discount";
        }

        if (item.Type == BundleType.Moar)
        {
            yield return "can't be the tile that unfolds the shop; that comes with 'hasMoar'";
        }

        var tile = item.BundleAsset is { } asset ? AssetStore.Current.LoadNow<ITemplate>(asset)?.Build().Get<BundleView>() : null;
        // Compares two truths, and fails if they differ: a Custom item without a BundleView, or
        // another type with one.
        if (item.Type == BundleType.Custom != tile is not null)
        {
            yield return "needs a 'bundleAsset' with a BundleView if it is Custom, and only then";
        }
    }

    private static void CheckRooms(ContentCheck content, string place, BankConfigData tab)
    {
        // Ids that the tab doesn't know become null and are dropped by OfType; CheckChoices
        // reports them.
        var types = tab.FoldedBank.SelectMany(choice => choice.Bundles.Concat(choice.Packs))
            .Concat(tab.UnfoldedBank.SelectMany(choice => choice.Bundles))
            .Select(tab.GetItem).OfType<BankItem>().Select(item => item.Type).ToHashSet();
        // HasMoar counts as a small tile, though no id in Packs stands for it.
        if (!tab.PackContentContainer.IsKeyValid && (types.Contains(BundleType.Pack) || tab.FoldedBank.Any(choice => choice.HasMoar)))
        {
            content.Fail(place, $"The tab '{tab.ID}' has small tiles, but no 'packContentContainer' in which they are seen");
        }

        if (!tab.BundleContentContainer.IsKeyValid && (types.Contains(BundleType.Bundle) || types.Contains(BundleType.Custom)))
        {
            content.Fail(place, $"The tab '{tab.ID}' has large tiles, but no 'bundleContentContainer' in which they are seen");
        }
    }

    private static void CheckChoices<T>(
        ContentCheck content, string place, BankConfigData tab, IReadOnlyList<T> choices, Func<T, IReadOnlyList<string>> tilesOf)
        where T : BankData
    {
        // The player gets the first choice whose requirements are met, so the last must have none,
        // or some players would find nothing. An empty list fails too.
        if (choices is not [.., { Requirements.Count: 0 }])
        {
            content.Fail(place, $"The last {typeof(T).Name} of the tab '{tab.ID}' isn't for everybody");
        }

        foreach (var id in choices.SelectMany(tilesOf).Where(id => tab.GetItem(id) is null))
        {
            content.Fail(place, $"The tab '{tab.ID}' has no '{id}'");
        }
    }
}
