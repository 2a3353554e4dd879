/*
 * Checks crafting in a workshop through its window, its result tooltip and the saved profile. The
 * constructor sets up the board and the goods and opens the window, and the tests then tap and let
 * time pass. The main button does different things by turns: it starts the work, hurries it for
 * coins while it runs, and hands over the product when it is done. What a tap did is therefore
 * judged by the counts of goods and coins, and the order of taps and seconds matters.
 */
using System.Numerics;
using Core.Common;
using Core.PlayerProfile;
using Game.Crafting;
using Game.Crafting.Inlays;
using Game.Processes;
using Game.Scenario;
using Game.Scenario.ScenarioSteps;
using Game.Tags;

/// <summary>Workshops take what a recipe needs, then their time, and give its product once.</summary>
public sealed class WorkshopTests : GiverFixture
{
    private const string Mug = "Common/Items/Pots4";
    private const string Jar = "Common/Items/Garden3";
    private const string Lens = "Common/Items/ReefLens";
    private const string Main = "Buttons/Main";
    private const string Free = "Buttons/Free";
    private const string Result = "CraftResultTooltip/Paper";
    private const string Window = "ProductionBuildingPopup";

    /// <summary>
    /// xUnit builds the class anew for each test, so each begins with an open window, two mugs, one
    /// jar and exactly 100 coins. That is enough for one lens, since a lens takes a mug and a jar.
    /// </summary>
    public WorkshopTests()
    {
        Workshop('K', "L");
        Workshop('L', "K");
        // K is in column 2 of the third line from the top, which is row 3 from the bottom: hence
        // Tap(2, 3) and At(2, 3), but Look()[2].
        Enter(
            "wwwwwww",
            "wsssssw",
            "wsKsssw",
            "wsssssw",
            "wssZssw",
            "wwwwwww");
        Give(Mug, 2);
        Give(Jar, 1);
        Give(Coin, 100 - Amount(Coin));
        Open();
    }

    [Fact]
    public void A_product_is_made_and_taken_in_the_window()
    {
        Host.Tap(Main);
        Host.Seconds(1);
        Assert.Equal((1, 0), (Amount(Mug), Amount(Jar)));
        Host.Seconds(60);
        Host.Tap(Main);
        Host.Tap(Main);
        Host.Seconds(1);
        Assert.Equal((1, 100), (Amount(Lens), Amount(Coin)));

        // There is no jar for another one.
        Host.Tap(Main);
        Host.Seconds(0.5);
        Assert.True(Host.Shows("Something is missing. The magnifying glass knows where it is."));
        Close();
        Assert.Equal((1, 1), (Amount(Lens), Amount(Mug)));
        Assert.Null(Host.TryFind(Result));
    }

    [Fact]
    public void A_double_click_takes_the_product_and_begins_nothing_new()
    {
        // With a second jar there is enough for another lens, so a second tap that counted would
        // use up the last mug and jar.
        Give(Jar, 1);
        Host.Tap(Main);
        Host.Seconds(61);
        Host.Tap(Main);
        Host.Tap(Main);
        Host.Seconds(1);
        Assert.Equal((1, 1, 1), (Amount(Lens), Amount(Mug), Amount(Jar)));
    }

    [Theory]
    [InlineData(20)]
    [InlineData(61)]
    [InlineData(1_000_000)]
    [InlineData(-1_000_000)]
    public void Work_goes_on_while_the_game_is_closed_and_never_longer_than_the_whole_time(double later)
    {
        Host.Tap(Main);
        Host.Seconds(1);
        Restart(later);
        // Only more than 60 seconds away finish the lens. After 20 seconds, or with the clock set
        // back, it is still in work, and 61 further seconds must do in each case.
        Assert.Equal(later > 60, Host.TryFind(Result) is not null);
        Host.Seconds(61);
        Host.Tap(Result);
        Host.Seconds(3);
        Kill();
        Assert.Equal((1, 1, 0), (Amount(Lens), Amount(Mug), Amount(Jar)));
        Assert.Null(Host.TryFind(Result));
    }

    [Fact]
    public void Impatience_costs_coins_once_and_nothing_in_the_end()
    {
        Give(Jar, 1);
        Host.Tap(Main);
        Host.Seconds(1);
        // The button now hurries the work for 5 coins. The lens is done, but isn't counted until
        // the next tap takes it.
        Host.Tap(Main);
        Host.Seconds(1);
        Assert.Equal((0, 95), (Amount(Lens), Amount(Coin)));
        Host.Tap(Main);
        Host.Seconds(1);
        Host.Tap(Main);
        Host.Seconds(32);
        // After 32 seconds the rest can be skipped for nothing, so the coins stay at 95.
        Host.Tap(Free);
        Host.Seconds(1);
        Host.Tap(Main);
        Assert.Equal((2, 95), (Amount(Lens), Amount(Coin)));
    }

    [Fact]
    public void What_arrives_while_the_window_is_open_can_be_used_there()
    {
        Give(Jar, -1);
        // Reopening gives a window that began without a jar, so the next one has to be noticed
        // while it is open.
        Close();
        Open();
        Give(Jar, 1);
        Host.Tap(Main);
        Host.Seconds(1);
        Assert.Equal((1, 0), (Amount(Mug), Amount(Jar)));
    }

    [Fact]
    public void Who_has_too_few_coins_waits()
    {
        Give(Coin, -97);
        Host.Tap(Main);
        Host.Seconds(1);
        // Hurrying costs 5 coins and only 3 are left: nothing is paid, the window goes away and
        // the work takes its normal time.
        Host.Tap(Main);
        Host.Seconds(1);
        Assert.Equal(3, Amount(Coin));
        Assert.Null(Host.TryFind(Window));
        Host.Seconds(60);
        Assert.NotNull(Host.TryFind(Result));
    }

    [Fact]
    public void A_workshop_is_free_when_the_game_no_longer_has_what_it_was_making()
    {
        FinishWith("0123456789abcdef0123456789abcdef");
        // The work begun in FinishWith used up the only jar.
        Give(Jar, 1);
        Open();
        Host.Tap(Main);
        Host.Seconds(61);
        Host.Tap(Main);
        Assert.Equal(1, Amount(Lens));
    }

    [Fact]
    public void A_product_for_which_a_full_board_has_no_room_stays_in_the_workshop()
    {
        const string Piece = "Common/Items/Lanterns2";
        FinishWith(Reference(Piece).Guid);
        FillBoard(Piece);
        // Counted while the board is full: one piece removed and the product put in its place give
        // this number again.
        var pieces = Amount(Piece);
        Open();
        Host.Tap(Main);
        Host.Seconds(0.5);
        Assert.True(Host.Shows("There's no room on the board."));
        Give(Piece, -1);
        Host.Tap(Main);
        Assert.Equal(pieces, Amount(Piece));
    }

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void A_workshop_gets_better_as_soon_as_nothing_can_be_lost_by_it(bool inWindow)
    {
        // Makes three mugs: one goes into the lens, one pays for the upgrade and one is left.
        Give(Mug, 1);
        Host.Tap(Main);
        Host.Seconds(1);
        Host.Tap("Building/Upgrade");
        Host.Seconds(1);
        Host.Tap("UpgradeBuildingWindow/Main/Upgrade");
        Host.Seconds(62);
        // The upgrade is ordered, but the old workshop stays as long as the lens is in it.
        Assert.Equal("wsKsssw", Look()[2]);
        if (inWindow)
        {
            Open();
            Host.Tap(Main);
        }
        else
        {
            Host.Tap(Result);
        }

        Host.Seconds(4);
        Assert.Equal("wsLsssw", Look()[2]);
        Assert.Equal((1, 1), (Amount(Lens), Amount(Mug)));
        Assert.Null(Host.TryFind(Window));
    }

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void A_lesson_waits_until_the_product_is_taken_wherever_that_happens(bool inWindow)
    {
        var isOver = false;
        Host.Tap(Main);
        // The step finds the workshop by the tag set in Workshop, and must end with the tap
        // itself, before any more time passes.
        var waiting = new WaitCompletedCraftingScenarioStepData { TagSelector = ITagSelector.Parse("Workshop") };
        Get<ScenarioManager>().Execute(new Scenario([waiting]), progress: null, () => isOver = true, terminate: null);
        Host.Seconds(61);
        if (!inWindow)
        {
            Close();
        }

        Assert.False(isOver);
        Host.Tap(inWindow ? Main : Result);
        Assert.True(isOver);
    }

    [Fact]
    public void The_timer_that_shows_the_product_lets_the_player_hurry()
    {
        Host.Tap(Main);
        Close();
        var workshop = At(2, 3)!;
        var crafting = Get<CraftingManager>();
        var process = Get<CraftingProcessManager>().Processes[workshop.InstanceId];
        // Craft and process are looked up by the workshop's instance id, which is why the work is
        // started first.
        Get<ProcessInlayController>().Show(new CraftingProcessInlayModel(crafting.GetCraft(workshop.InstanceId)!, process, workshop, showFreeButton: true));
        Host.Seconds(1);
        Host.Tap("CraftingProcessInlay/Product");
        Host.Seconds(1);
        Host.Tap("AccelerationPopup/Paid");
        Host.Seconds(2);
        Assert.Equal(95, Amount(Coin));
        Host.Tap(Result);
        Assert.Equal(1, Amount(Lens));
    }

    [Fact]
    public void Recipes_beyond_the_windows_edge_come_when_they_are_pulled_and_the_one_at_work_is_there_by_itself()
    {
        Give("Common/Items/Bakes2", 2);
        Assert.False(IsToastInView());
        Host.Drag(PlaceOf(3), PlaceOf(1));
        Host.Seconds(1);
        // The place is asked for again, because the drag has moved the tabs.
        Host.Tap(PlaceOf(4));
        Host.Tap(Main);
        Assert.Equal(0, Amount("Common/Items/Bakes2"));
        Close();
        Open();
        Assert.True(IsToastInView());

        bool IsToastInView() => PlaceOf(4).X < Host.PointOf(Host.Find(Window + "/Body/Close")).X;

        Vector2 PlaceOf(int tab) => Host.PointOf(Host.Find("Tabs/Content").Transform.Children[tab].SceneObject);
    }

    /// <summary>
    /// The letter is the sign on the board and also the building type, and next names the view it
    /// upgrades to, so K and L lead to each other. Doubled braces insert values; single ones belong
    /// to the JSON.
    /// </summary>
    private void Workshop(char letter, string next) => Thing(
        letter,
        """ "behaviour": { "$type": "Building" }, "picture": "map/objects/order_board" """,
        $$"""
        { "$type": "IsBuilding", "type": "{{letter}}" },
        { "$type": "BuildingInfo", "level": 1, "description": "zone.level" },
        { "$type": "InteractionCost", "packs": ["1 Pots4"] },
        { "$type": "Upgradable", "nextEntity": "Test/Views/{{next}}" },
        {
          "$type": "CraftStation", "speedUpSettings": "Merge/SpeedUp",
          "recipes": ["Crafting/Recipes/Toast", "Crafting/Recipes/Barrel", "Crafting/Recipes/Picnic", "Crafting/Recipes/Pancakes", "Crafting/Recipes/ReefLens"],
          "lockedRecipes": ["Crafting/Recipes/Picnic"]
        }
        """,
        tags: "\"Workshop\"");

    /// <summary>The workshop has made something else than the lens since the game was last open.</summary>
    private void FinishWith(string product)
    {
        // Starts a lens, saves, and swaps the lens's id for the product's in the file. The
        // checksum goes first, since it wouldn't fit the edited text. Kill comes after the edit,
        // so that the game goes on from the changed profile, and 61 seconds let the work run out.
        // It needs a mug and a jar in stock.
        Host.Tap(Main);
        Save();
        var saved = Persistence.LoadUnsafe("Profile.json")!;
        Checksum.Remove(ref saved);
        Persistence.Save("Profile.json", saved.Replace(Reference(Lens).Guid, product));
        Kill();
        Host.Seconds(61);
    }

    private void Open()
    {
        Tap(2, 3);
        Host.Seconds(1);
        Assert.NotNull(Host.TryFind(Window));
    }

    private void Close()
    {
        Host.Tap(Window + "/Body/Close");
        Host.Seconds(1);
    }
}
