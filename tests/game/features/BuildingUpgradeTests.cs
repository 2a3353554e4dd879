/*
 * Walks through the upgrade window of three houses: giving pieces, buying missing ones, running
 * out of coins and paging between houses. The constructor links H to J, J to K and K back to H, so
 * an upgrade shows as a changed letter in the row that Look returns. It also sets the player to
 * exactly 100 coins, from which the tests reckon. Most of them open a house with Open, tap buttons
 * by path and let Host run until the change is through.
 */
using Core.Items;
using Engine.Assets;
using Engine.Text;

/// <summary>Houses become better in their window, and each thing is paid for once.</summary>
public sealed class BuildingUpgradeTests : MapFixture
{
    private const string Window = "UpgradeBuildingWindow";

    public BuildingUpgradeTests()
    {
        Building('H', "J", """ "1 Pots4", "1 Bakes3", "1 Garden3" """);
        Building('J', "K", """ "1 Pots2" """);
        // K costs nothing and has no description. Its empty info leaves a comma before the closing
        // brace, which the JSON reader has to accept.
        Building('K', "H", "", info: "");
        Enter(
            "wwwwwwwww",
            "wssssssww",
            "wsHsJsKsw",
            "wssssssww",
            "wssZsssww",
            "wwwwwwwww");
        GoHome();
        // The difference may be negative, in which case coins are taken away.
        Give("Common/Items/Coin", 100 - Amount("Coin"));
    }

    [Fact]
    public void The_player_gives_what_there_is_and_buys_the_rest_in_one_go()
    {
        Give("Common/Items/Pots4", 1);
        Open(2);
        Host.Tap(Window + "/Items/BuildingPriceItem");
        Host.Seconds(0.5);
        // The piece leaves the player as soon as it is tapped, before the house is upgraded.
        Assert.Equal(0, Amount("Pots4"));

        // Refusing costs nothing and leads back to the house.
        Host.Tap("Main/Buy");
        Host.Seconds(1);
        Host.Tap("BuyConfirmationPopup/Body/Close");
        Host.Seconds(1);
        Assert.Equal(100, Amount("Coin"));

        Host.Tap("Main/Buy");
        Host.Seconds(1);
        Host.Tap("BuyConfirmationPopup/Body/Page/Ok");
        Host.Seconds(4);
        Assert.Equal("wsJsJsKsw", Look()[2]);
        // Only the two missing pieces are bought, at 16 coins each, which leaves 68. The pot that
        // was given is not charged again.
        Assert.Equal(100 - 16 - 16, Amount("Coin"));
        Assert.Null(Host.TryFind(Window));
    }

    [Fact]
    public void Who_has_too_few_coins_buys_some_and_finds_the_house_again()
    {
        // Five coins are too few for the three missing pieces, so Buy leads to the bank and the
        // upgrade window closes.
        Give("Common/Items/Coin", 5 - Amount("Coin"));
        Open(2);
        Host.Tap("Main/Buy");
        Host.Seconds(1);
        Assert.Null(Host.TryFind(Window));
        Host.Tap("bank.coins3/Buy");
        Host.Frames(2);
        Host.Services.Answer(1);
        Host.Seconds(1.5);
        // The window must not come back while the reward popup is still open. Only after Take does
        // it return, and the next tap on Buy depends on that.
        Assert.Null(Host.TryFind(Window));
        Host.Tap("BankRewardPopup/Body/Take");
        Host.Seconds(3);

        Host.Tap("Main/Buy");
        Host.Seconds(1);
        Host.Tap("BuyConfirmationPopup/Body/Page/Ok");
        Host.Seconds(4);
        Assert.Equal("wsJsJsKsw", Look()[2]);
    }

    [Fact]
    public void One_thing_alone_is_charged_once()
    {
        Give("Common/Items/Pots2", 2);
        Open(4);
        Host.Tap("Main/Upgrade");
        Host.Seconds(4);
        Assert.Equal("wsHsKsKsw", Look()[2]);
        // Of two pots one is left: the upgrade takes the missing piece itself, and only once.
        Assert.Equal(1, Amount("Pots2"));
    }

    [Fact]
    public void A_house_that_costs_nothing_needs_only_a_yes()
    {
        Open(6);
        Host.Tap("Main/Upgrade");
        Host.Seconds(4);
        Assert.Equal("wsHsJsHsw", Look()[2]);
    }

    [Fact]
    public void What_was_given_before_the_game_was_killed_still_counts()
    {
        Give("Common/Items/Pots4", 1);
        Open(2);
        Host.Tap(Window + "/Items/BuildingPriceItem");
        // The gift is saved before the kill. Afterwards the pot must be gone from the player and
        // still count for the house, so two more pieces are enough and no coin is spent.
        Save();
        Kill();
        Assert.Equal((0, 100), (Amount("Pots4"), Amount("Coin")));

        Give("Common/Items/Bakes3", 1);
        Give("Common/Items/Garden3", 1);
        Open(2);
        Host.Tap("Main/Upgrade");
        Host.Seconds(4);
        Assert.Equal("wsJsJsKsw", Look()[2]);
        Assert.Equal((0, 0, 100), (Amount("Bakes3"), Amount("Garden3"), Amount("Coin")));
    }

    [Fact]
    public void Arrows_lead_round_all_houses()
    {
        // Starts at K, the last house, so the first step already has to wrap round to H. The names
        // are searched with their quotes, because a bare letter would be found in other text too.
        Open(6);
        foreach (var name in new[] { "H", "J", "K" })
        {
            Host.Tap("Page/Next");
            Host.Frames(2);
            Assert.Contains($"\"{name}\"", Host.Tree(), StringComparison.Ordinal);
        }

        Host.Tap("Page/Previous");
        Host.Frames(2);
        Assert.Contains("\"J\"", Host.Tree(), StringComparison.Ordinal);
    }

    [Fact]
    public void Arrows_pass_over_a_house_that_the_story_keeps_closed()
    {
        // J at x 4 is locked, so the arrow from H must land on K.
        Record.AddLockedEntities(At(4, 3)!.InstanceId);
        Open(2);
        Host.Tap("Page/Next");
        Host.Frames(2);
        Assert.Contains("\"K\"", Host.Tree(), StringComparison.Ordinal);
    }

    [Fact]
    public void A_house_that_has_nothing_to_tell_tells_nothing_of_another()
    {
        Open(6);
        Assert.Equal("", Info());
        Host.Tap("Page/Next");
        Host.Frames(2);
        // H has a description, so going there and back shows that its text is cleared again for K
        // and not left standing.
        Assert.NotEqual("", Info());
        Host.Tap("Page/Previous");
        Host.Frames(2);
        Assert.Equal("", Info());
        Assert.True(Host.Shows("From level 1 to 2"));

        string Info() => Host.Find("Price/Info").Get<Label>()!.Text;
    }

    private static int Amount(string item) =>
        Get<ItemManager>().Get<ConsumablePack>(ConsumablePack.Parse($"0 {item}").Reference).Amount;

    /// <summary>
    /// Takes the full catalogue path, unlike Amount, which takes the short name. It fails the test
    /// if the transaction is refused, so a later check cannot rest on a gift that never arrived.
    /// </summary>
    private static void Give(string item, int amount) => Assert.True(Get<ItemManager>().Apply(
        new Transaction([new ConsumablePack(new ItemReference(AssetStore.Current.Catalogue.Find(item)!.Guid), amount)], "test")));

    private void Building(char letter, string next, string cost, string info = "\"description\": \"zone.level\"") => Thing(
        letter,
        """ "behaviour": { "$type": "Building" }, "picture": "map/objects/order_board" """,
        $$"""
        { "$type": "IsBuilding", "type": "{{letter}}" },
        { "$type": "BuildingInfo", "level": 1, {{info}} },
        { "$type": "InteractionCost", "packs": [{{cost}}] },
        { "$type": "Upgradable", "nextEntity": "Test/Views/{{next}}" }
        """);

    /// <summary>
    /// All houses stand at y 3, so x alone picks one: 2 for H, 4 for J and 6 for K.
    /// </summary>
    private void Open(int x)
    {
        Tap(x, 3);
        Host.Seconds(1);
        Assert.NotNull(Host.TryFind(Window));
    }
}
