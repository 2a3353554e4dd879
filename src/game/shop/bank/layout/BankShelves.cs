/*
 * Turns a tab's config into the BankModel that the shop shows, with one set of modules for the
 * folded state and one for the unfolded. Generate picks a choice of tiles for each state by the
 * player's requirements, makes bundles from its IDs and sorts them into modules. Clicks are wired
 * here too: a tile that sells something carries a call into BankPurchases, together with the place
 * where it stands.
 */
using Core.Purchasing.Runtime;
using Game.Requirements;

namespace Bank;

/// <summary>Puts onto the tiles what this player may see.</summary>
public sealed class BankShelves
{
    [Inject]
    private BankConfigRepository BankConfigRepository { get; set; } = null!;

    [Inject]
    private ProductConfigRepository ProductConfig { get; set; } = null!;

    [Inject]
    private RequirementChecker Checker { get; set; } = null!;

    [Inject]
    private BankPurchases Purchases { get; set; } = null!;

    /// <summary>Fills the tab that the player is on.</summary>
    public BankModel Generate(BankPopupModel visit)
    {
        var tab = BankConfigRepository.Get(visit.Type) ?? throw new InvalidOperationException($"[Bank] There is no tab '{visit.Type}'");
        var folded = Choose(tab.FoldedBank);
        var unfolded = Choose(tab.UnfoldedBank);
        // The model must exist before Fill runs, as each BankPlace keeps a reference to it.
        var bank = new BankModel(tab.ID, visit.Source) { FoldedID = folded.ID, UnfoldedID = unfolded.ID };

        var all = Fill(BankState.Unfolded, unfolded.Bundles);
        // Union drops an ID that both parts share. Positions are counted before unknown items fall
        // out, so they can have gaps: if the second of three IDs gives null, the tiles stand at 1
        // and 3.
        var first = Fill(BankState.Folded, folded.Bundles.Take(tab.BundlesCount).Union(folded.Packs.Take(tab.PacksCount)));
        if (folded.HasMoar)
        {
            // The two states have separate Bundle objects for the same item, so the Title tells
            // whether a tile is shown already.
            bank.MoreBundle = new BundleMoar(all.Where(bundle => !first.Exists(shown => shown.Title == bundle.Title)));
            first.Add(bank.MoreBundle);
        }

        GenerateBankContent(bank.Folded, tab, first, "folded");
        GenerateBankContent(bank.Unfolded, tab, all, "unfolded");
        return bank;

        List<Bundle> Fill(BankState state, IEnumerable<string> ids) =>
            [.. ids.Select((id, index) => CreateBundle(visit, tab, new BankPlace(bank, state, index + 1), id)).OfType<Bundle>()];
    }

    private static void GenerateBankContent(List<BankContentModule> modules, BankConfigData tab, List<Bundle> bundles, string name)
    {
        // The tile that unfolds the rest is neither Bundle nor Custom, so it lands among the
        // packs, as the last of them.
        var groups = bundles.ToLookup(bundle => bundle.Type is BundleType.Bundle or BundleType.Custom);
        Add([.. groups[true]], tab.BundleContentContainer.Guid, "bundles");
        Add([.. groups[false]], tab.PackContentContainer.Guid, "packs");

        void Add(List<Bundle> group, string key, string kind)
        {
            if (group.Count > 0)
            {
                // The count so far is the order: bundles get 0 and packs 1, or packs get 0 where
                // there are no bundles.
                modules.Add(new BankContentModule(group, key, $"{tab.AnalyticsId}_{name}_{kind}", modules.Count));
            }
        }
    }

    /// <summary>
    /// The first candidate whose requirements are met wins, so their order in the config is their
    /// priority.
    /// </summary>
    private T Choose<T>(IReadOnlyList<T> candidates)
        where T : BankData =>
        candidates.FirstOrDefault(candidate => Checker.Check(candidate.Requirements))
        ?? throw new InvalidOperationException("[Bank] None of the tab's choices is for this player");

    private Bundle? CreateBundle(BankPopupModel visit, BankConfigData tab, BankPlace place, string id)
    {
        switch (tab.GetItem(id))
        {
            case BankProductItem item:
                var product = ProductConfig.Get(item.ProductID) ?? throw new InvalidOperationException($"[Bank] '{id}' sells nothing");
                return new BundleProduct(item, product) { OnClick = () => Purchases.Purchase(visit, place, item, product) };
            case BankConsumableItem item:
                return new BundleConsumable(item) { OnClick = () => Purchases.ConvertConsumables(visit, place, item) };
            default:
                // Fill drops the null, so an ID of another kind gives no tile and no error.
                return null;
        }
    }
}

/// <summary>Where a tile stands.</summary>
/// <param name="Bank">The tab.</param>
/// <param name="State">Whether it is seen at first or among all the others.</param>
/// <param name="Position">Its number there, from 1.</param>
public sealed record BankPlace(BankModel Bank, BankState State, int Position)
{
    /// <summary>Which choice of tiles it belongs to.</summary>
    public string Segment => State == BankState.Folded ? Bank.FoldedID : Bank.UnfoldedID;
}
