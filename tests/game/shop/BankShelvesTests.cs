/*
 * Checks which tiles the shop puts on its shelves, what it reports and which tabs are available,
 * from a small configuration that each test writes itself. StartWith writes the files, opens the
 * content and starts the shop; after that the tests take services from the container that Install
 * has filled. Shelves and reports are compared as lines of text, so their order counts too.
 */
using Bank;
using Core.Common;
using Core.UI;
using Engine.Injection;
using Game.Audio;
using Game.Requirements;
using Game.UI.Queue;

public sealed class BankShelvesTests : PurchaseFixture
{
    /// <summary>
    /// A member of a JSON object, to be put among others. It is a constant so that the attributes
    /// below can use it.
    /// </summary>
    private const string Never = """ "requirements": [{ "$type": "RequirementDISABLED" }] """;

    private BankShelves Shelves => Container.Get<BankShelves>();

    /// <summary>
    /// "vip" can not be met, so "all" is chosen. A tile goes where its type belongs, whichever list
    /// names it: "few" is a Pack and leaves the bundles, "hat" is none and leaves the packs.
    /// "nothing" is no item and is left out, and what both lists name is shown once.
    /// </summary>
    [Fact]
    public void The_first_choice_whose_requirements_are_met_is_shown_and_each_tile_keeps_its_place()
    {
        StartWith(
            $$"""
            { "id": "vip", "bundles": ["hat"], {{Never}} },
            { "id": "all", "hasMoar": true, "bundles": ["hat", "nothing", "few"], "packs": ["hat", "few"] }
            """,
            """{ "id": "rest", "bundles": ["few", "snack", "hat"] }""");
        var bank = Shelves.Generate(new BankPopupModel("test", "coin"));

        Assert.Equal(["tab_folded_bundles: hat", "tab_folded_packs: few, bank.more"], Describe(bank.Folded));
        Assert.Equal(["tab_unfolded_bundles: hat", "tab_unfolded_packs: few, snack"], Describe(bank.Unfolded));
        // Of the unfolded tiles, "few" and "hat" are on the folded shelves already, which leaves
        // the snack to be announced.
        Assert.Equal(["snack"], bank.MoreBundle!.Hidden.Select(bundle => bundle.Title));
        Assert.Equal("all", bank.Segment);
        // The segment follows the state, as each of the two banks has made its own choice.
        bank.State = BankState.Unfolded;
        Assert.Equal("rest", bank.Segment);
    }

    [Fact]
    public void What_happens_in_the_shop_is_reported_with_the_place_where_it_happened()
    {
        StartWith("""{ "id": "all", "bundles": ["hat"] }""", """{ "id": "rest", "bundles": ["hat"] }""");
        var bank = Shelves.Generate(new BankPopupModel("door", "coin"));
        var tracker = Container.Get<BankTracker>();
        tracker.Track("bank_show", bank);
        bank.State = BankState.Unfolded;
        tracker.Track("bank_more", bank);
        // The shop is unfolded by now, but the click names its own state. So the report says "all"
        // and False, not "rest" and True.
        tracker.Track("bank_click", new BankPlace(bank, BankState.Folded, 1), Container.Get<BankConfig>().Get("coin")!.GetItem("hat")!);
        Assert.Equal(
            [
                "bank_show tab=coin segment=all source=door expand=False",
                "bank_more tab=coin segment=rest source=door expand=True",
                "bank_click tab=coin segment=all type=bundle item=hat source=door expand=False",
            ],
            Reports.Lines);
    }

    /// <summary>
    /// The condition is pasted into the tab as JSON. The third case shows that an enabled tab still
    /// needs its requirements met.
    /// </summary>
    [Theory]
    [InlineData("\"enabled\": true", true)]
    [InlineData("\"enabled\": false", false)]
    [InlineData("\"enabled\": true, " + Never, false)]
    public void A_tab_can_be_closed_to_some(string condition, bool isAvailable)
    {
        StartWith("", "", condition);
        // There is no tab "hats" in the configuration: asking for it gives false and no error.
        Assert.Equal((isAvailable, false), (Container.Get<IBankTabs>().IsAvailable("coin"), Container.Get<IBankTabs>().IsAvailable("hats")));
    }

    protected override void Install(Container container)
    {
        base.Install(container);
        container.Install<RequirementsInstaller>();
        container.Install<UIInstaller>();
        container.Add<QueueWindowManager>();
        container.Add<Core.RewardManager.RewardManager>();
        container.AddConfig<SoundConfig>("Sounds");
        container.Install<BankInstaller>();
    }

    /// <summary>
    /// Gives a line such as "tab_folded_bundles: hat" for each module, with the tiles in their
    /// order.
    /// </summary>
    private static IEnumerable<string> Describe(IEnumerable<BankContentModule> modules) =>
        modules.Select(module => $"{module.InstanceID}: {string.Join(", ", module.Bundles.Select(bundle => bundle.Title))}");

    /// <summary>
    /// The first two are JSON objects with commas between them, and an empty string makes an empty
    /// list. The condition is one or more members without a comma at the end.
    /// </summary>
    private void StartWith(string folded, string unfolded, string condition = "\"enabled\": true")
    {
        Write("Sounds", """{ "$type": "SoundConfig" }""");
        Write("Common/Configs/BankConfig", $$"""
            { "$type": "BankConfig", "data": [{
              "id": "coin", "analyticsId": "tab", {{condition}}, "foldedBank": [{{folded}}], "unfoldedBank": [{{unfolded}}],
              "items": [
                { "$type": "BankProductItem", "id": "few", "title": "few", "type": "Pack", "productID": "lantern.isles.few" },
                { "$type": "BankProductItem", "id": "hat", "title": "hat", "productID": "lantern.isles.hat" },
                { "$type": "BankConsumableItem", "id": "snack", "title": "snack", "type": "Pack" }
              ] }] }
            """);
        // The files have to be written before the content is opened, and the content opened before
        // the shop starts.
        OpenContent();
        StartShop();
    }
}
