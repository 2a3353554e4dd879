/*
 * Checks how a house gathers points, climbs through its grades and hands out bonuses, with or
 * without a rest in between. Start registers house H with the given components and enters a map
 * where it stands at (2, 3). The tests then deliver items through BuildingManager or tap the house
 * and its tooltip, and compare amounts before and after. Several of them restart or kill the game
 * midway to see that points, owed rewards and rests are kept.
 */
using Core.Items;
using Core.Items.Unverified;
using Core.PlayerProfile;
using Core.UI.Components.Window;
using Engine.Scenes;
using Game.Expedition.UI;
using Game.Meta.Buildings;
using Game.Meta.UI.BuildingPopup;
using Game.UI.Notifications;

/// <summary>Houses grow with what is handed to them, and give something back every so often.</summary>
public sealed class BuildingGradeTests : MapFixture
{
    private const int Rest = 3600;

    /// <summary>
    /// Each of the three grades needs 100 points. 250 points fill two and leave 50, and 60 + 40
    /// fills one exactly. At level 2, 90 + 50 completes the last grade and the 40 left over are
    /// dropped. A negative amount changes nothing, and neither does a gift after the last grade.
    /// </summary>
    [Theory]
    [InlineData(0, 0, 250, 2, 50)]
    [InlineData(0, 60, 40, 1, 0)]
    [InlineData(2, 90, 50, 3, 0)]
    [InlineData(1, 5, -3, 1, 5)]
    [InlineData(3, 0, 10, 3, 0)]
    public void Points_carry_over_until_the_last_grade(int level, int points, int add, int newLevel, int newPoints) => Assert.Equal(
        (newLevel, newPoints),
        BuildingUtility.AddPoints(add, level, points, [.. Enumerable.Repeat(new GradeInfo { RequiredPoints = 100 }, 3)]));

    [Fact]
    public void A_delivery_completes_grades_and_brings_what_the_last_of_them_promises()
    {
        const string Grades = """
            { "$type": "BuildingGrades", "items": [
                { "requiredPoints": 10, "reward": ["5 Coin"] }, { "requiredPoints": 10, "reward": ["7 Coin"] }, { "requiredPoints": 100 }] },
            { "$type": "BuildingItemsValue", "values": [{ "itemReference": "Common/Items/Pots1", "value": 25 }] },
            { "$type": "WaitMergeItem", "items": ["Common/Items/Pots1"] },
            { "$type": "BuildingItemBonuses", "items": [{}, {}, { "loot": ["1 Coin"] }, {}] },
            { "$type": "BuildingBonuses", "bonuses": [
                { "items": [{ "itemReference": "Common/Items/Energy", "amount": 20, "type": "Capacity" }] },
                {},
                { "items": [{ "itemReference": "Common/Items/Energy", "amount": 3, "type": "Capacity" }] }, {}] }
            """;
        Start(Grades);
        var pots = ConsumablePack.Parse("1 Pots1").Reference;
        var energy = Get<Game.Items.ItemConfig>().Energy;
        Assert.Equal(20, Get<ItemBonusManager>().GetBonusCapacity(energy));

        var coins = Amount("Coin");
        // One pot is worth 25 points: 10 and 10 complete two grades, and 5 remain towards the 100
        // of the third.
        Get<BuildingManager>().FindActiveBuilding(pots)!.Collect(pots);
        Host.Seconds(1);
        var record = Get<IProfileManager>().Get<BuildingsProfile>().GetBuilding("Hut");
        Assert.Equal((2, 5), (record.Level, record.Points));
        // Only the 7 coins of the second grade are paid, not the 5 of the first that was passed on
        // the way. The loot of 1 coin at the new level is not added by itself either.
        Assert.Equal(coins + 7, Amount("Coin"));
        // Capacity adds up over the levels reached: 20 from level 0, nothing from level 1 and 3
        // from level 2.
        Assert.Equal(23, Get<ItemBonusManager>().GetBonusCapacity(energy));

        Get<WindowManager>().Show(new BuildingPopupModel(At(2, 3)!));
        Host.Seconds(1);
        Assert.Contains("5/100", Host.Tree(), StringComparison.Ordinal);

        // What is known of a type is known of all its houses, and nothing is granted again.
        Restart();
        Assert.Equal(23, Get<ItemBonusManager>().GetBonusCapacity(energy));
    }

    [Fact]
    public void What_a_grade_brings_waits_until_the_board_has_room()
    {
        Start("""
            { "$type": "BuildingGrades", "items": [{ "requiredPoints": 10, "reward": ["1 Shells2"] }, { "requiredPoints": 10 }] },
            { "$type": "BuildingItemsValue", "values": [{ "itemReference": "Common/Items/Coin", "value": 10 }] },
            { "$type": "WaitMergeItem", "items": ["Common/Items/Coin"] }
            """);
        // The condition does the work: shells are added until the transaction is refused, which
        // means that the board is full.
        while (Give("1 Shells5"))
        {
        }

        var coin = ConsumablePack.Parse("1 Coin").Reference;
        Get<BuildingManager>().FindActiveBuilding(coin)!.Collect(coin);
        Host.Seconds(1);
        // The grade is complete, but its reward has no room. It must stay owed, also over the
        // restart, and arrive once a single shell has been taken away.
        Assert.Equal(0, Amount("Shells2"));
        Assert.True(Give("-1 Shells5"));
        Restart();
        Host.Seconds(1);
        Assert.Equal(1, Amount("Shells2"));
    }

    /// <summary>
    /// The second text starts with a comma because it is appended to the component in Start. It
    /// adds an upgrade with a requirement, and the house's own message must still be the one shown.
    /// </summary>
    [Theory]
    [InlineData("")]
    [InlineData(""", { "$type": "BuildingInfo" }, { "$type": "Upgradable", "nextEntity": "Test/Views/d" }, { "$type": "UpgradeRequirement", "requirements": [{ "$type": "RequirementDISABLED" }] }""")]
    public void A_house_with_words_of_its_own_says_nothing_else(string components)
    {
        Start("""{ "$type": "BuildingActivateErrorMessage", "notificationKey": "energy.hint" }""" + components);
        Tap(2, 3);
        Host.Seconds(0.5);
        Assert.Equal("energy.hint", LoadedScenes.Current.Find<Notification>()!.Model.Text.Key);
    }

    [Fact]
    public void It_gives_once_and_rests_also_while_the_game_is_closed()
    {
        Start($$"""
            { "$type": "BuildingItemBonuses", "items": [{ "loot": ["3 Coin"] }] },
            { "$type": "Cooldown", "duration": {{Rest}} }
            """);
        var coins = Amount("Coin");
        Tap(2, 3);
        Host.Seconds(0.5);
        Assert.Null(LoadedScenes.Current.Find<Notification>());
        // The second tap falls into the rest, so the coins may rise by 3 only once.
        Tap(2, 3);
        Host.Seconds(3);
        Assert.Equal(coins + 3, Amount("Coin"));

        Save();
        Kill();
        Tap(2, 3);
        Host.Seconds(3);
        Assert.Equal(coins + 3, Amount("Coin"));

        // The clock goes back ten hours and then forward one hour and two seconds. Measured from
        // its first start, the rest would still have about nine hours to run, so this passes only
        // if a rest never lasts longer than its duration from the present moment.
        Restart(-10 * Rest);
        Restart(Rest + 2);
        Assert.NotNull(Host.TryFind("BuildingBonusTooltip"));
        Host.Tap("BuildingBonusTooltip/Paper");
        Host.Seconds(1);
        Assert.Equal(coins + 6, Amount("Coin"));
        Assert.Null(Host.TryFind("BuildingBonusTooltip"));
        // Taking the second bonus begins the next rest, which the inlay shows.
        Assert.NotNull(Host.TryFind("EntityProcessInlay"));
    }

    [Fact]
    public void One_that_becomes_better_while_it_rests_goes_on_resting_in_its_new_shape()
    {
        const string GivesAndRests = """{ "$type": "BuildingItemBonuses", "items": [{ "loot": ["3 Coin"] }] }, { "$type": "Cooldown", "duration": 60 }""";
        // J must be registered before Start enters the map, since H names it as its next entity.
        House('J', GivesAndRests);
        Start($$"""{{GivesAndRests}}, { "$type": "BuildingInfo", "description": "zone.level" }, { "$type": "Upgradable", "nextEntity": "Test/Views/J" }""");
        var coins = Amount("Coin");
        Tap(2, 3);
        Host.Seconds(1);
        Assert.Equal(coins + 3, Amount("Coin"));
        // A tap on a house with a bonus ready collects it and opens no window. Only the next tap,
        // during the rest, leads to the upgrade.
        Assert.Null(Host.TryFind("UpgradeBuildingWindow"));
        Tap(2, 3);
        Host.Seconds(1);
        Host.Tap("UpgradeBuildingWindow/Main/Upgrade");
        Host.Seconds(6);
        // After the upgrade another entity stands at (2, 3). Single makes sure that the old inlay
        // has not stayed beside the new one.
        Assert.Same(At(2, 3), LoadedScenes.Current.FindAll<EntityProcessInlay>().Single().Model.Entity);
        Assert.Null(Host.TryFind("ProcessDirectionMarker"));
        // About 8 of the 60 seconds have passed since the bonus was taken, so the rest must end
        // within this wait.
        Host.Until(() => Host.TryFind("BuildingBonusTooltip") is not null, seconds: 60);
        Assert.Null(Host.TryFind("EntityProcessInlay"));
    }

    [Fact]
    public void What_a_new_grade_gives_hangs_over_a_house_that_never_rests()
    {
        Start("""
            { "$type": "BuildingGrades", "items": [{ "requiredPoints": 10 }, { "requiredPoints": 10 }] },
            { "$type": "BuildingItemsValue", "values": [{ "itemReference": "Common/Items/Coin", "value": 10 }] },
            { "$type": "WaitMergeItem", "items": ["Common/Items/Coin"] },
            { "$type": "BuildingItemBonuses", "items": [{ "loot": ["3 Coin"] }, { "loot": ["5 Coin"] }, {}] }
            """);
        var coins = Amount("Coin");
        Host.Tap("BuildingBonusTooltip/Paper");
        Host.Seconds(1);
        Assert.Null(Host.TryFind("BuildingBonusTooltip"));
        var coin = ConsumablePack.Parse("1 Coin").Reference;
        // Collect is called directly and takes no coin from the player, so the total is just the
        // two bonuses: 3 at level 0 and 5 at level 1.
        Get<BuildingManager>().FindActiveBuilding(coin)!.Collect(coin);
        Host.Seconds(1);
        Host.Tap("BuildingBonusTooltip/Paper");
        Host.Seconds(1);
        Assert.Equal(coins + 8, Amount("Coin"));
    }

    [Fact]
    public void One_that_never_rests_gives_without_a_word_unless_the_board_is_full()
    {
        Start("""{ "$type": "BuildingItemBonuses", "items": [{ "loot": ["1 Shells2"] }] }""");
        while (Give("1 Shells5"))
        {
        }

        Tap(2, 3);
        Host.Seconds(0.5);
        Assert.Equal("ui.merge.hint.no_free_space", LoadedScenes.Current.Find<Notification>()!.Model.Text.Key);

        Assert.True(Give("-1 Shells5"));
        // Gives the first notification time to leave, or the last check would find it and not a
        // new one.
        Host.Seconds(3);
        Tap(2, 3);
        Host.Seconds(0.5);
        Assert.Equal(1, Amount("Shells2"));
        Assert.Null(LoadedScenes.Current.Find<Notification>());
    }

    /// <summary>
    /// Returns false when the transaction is refused, as on a full board. A negative amount takes
    /// items away.
    /// </summary>
    private static bool Give(string pack) => Get<ItemManager>().Apply(new Transaction(ConsumablePack.Parse(pack), "test"));

    /// <summary>
    /// The amount of 0 only satisfies the parser; the text is needed for its item reference.
    /// </summary>
    private static int Amount(string item) => Get<ItemManager>().Get<ConsumablePack>(ConsumablePack.Parse($"0 {item}").Reference).Amount;

    private void Start(string components)
    {
        House('H', components);
        Enter(
            "wwwwwwwww",
            "wssssssww",
            "wsHssssww",
            "wssssssww",
            "wssZsssww",
            "wwwwwwwww");
        Host.Seconds(0.5);
    }

    /// <summary>
    /// All houses share the type Hut whatever their letter, so H and J count as the same building.
    /// The components are appended after a comma and must not be empty.
    /// </summary>
    private void House(char letter, string components) => Thing(
        letter,
        """
        "behaviour": { "$type": "Building" }, "picture": "map/objects/order_board", "components": [{ "$type": "ShowProcessInlay" }]
        """,
        """{ "$type": "IsBuilding", "type": "Hut" }, """ + components);
}
