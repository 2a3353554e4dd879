/*
 * Plays a headless game to pin down what happens between the moment a player gets a chest and the
 * moment its contents are booked. The tests enter a one-row map, hand over a chest, let game time
 * pass and then compare amounts, windows and flying items. The rule they lean on is that the chest
 * stays in the player's amount until its contents are taken, so a chest that is still waiting can
 * be told by its amount. The rest is about what may hold the window back: another window, a new
 * level, a chest that belongs to the home, a reward still held, or the game ending halfway.
 */
using Core.Items;
using Core.PlayerProfile;
using Core.UI.Components.Window;
using Engine.Scenes;
using Game.FlyItems;
using Game.Items;
using Game.Profile;
using Game.Rewards;
using Game.Tutorial;

/// <summary>Chests that turn into what is in them. Each of this place holds 20 coins.</summary>
public sealed class ChestRewardTests : GiverFixture
{
    private const string Chest = "Common/Items/TideChest";
    private const string Popup = "RewardChestPopup";

    [Fact]
    public void A_chest_is_opened_in_its_window_and_gives_what_is_in_it_when_that_closes()
    {
        EnterRow("wsZsssw");
        var coins = Amount(Coin);
        Give(Chest, 3);
        Host.Seconds(2);
        Assert.NotNull(Host.TryFind(Popup + "/Body/Bubbles"));
        Host.Tap(Popup + "/Body/Open");
        Host.Seconds(2);
        // Opening books nothing yet: all three chests still count and the coins are as before.
        // Only Take swaps the chests for the coins.
        Assert.Equal((3, coins), (Amount(Chest), Amount(Coin)));
        // Three chests share one window, which adds them up: 3 × 20 = 60. The chests that go must
        // not be listed there as -3.
        Assert.True(Host.Shows("60"));
        Assert.False(Host.Shows("-3"));
        Host.Tap(Popup + "/Body/Take");
        Host.Seconds(2);
        Assert.Equal((0, coins + 60), (Amount(Chest), Amount(Coin)));
        Assert.Null(Host.TryFind(Popup));
        Assert.True(Get<IProfileManager>().Get<GameTutorialRecord>().HasKey("RewardChestExpedition"));

        // Two more, one after the other, and nobody says anything this time.
        Give(Chest, 1);
        // Two transactions of one chest make two windows, while the single one of three above made
        // one, hence the loop of two rounds. They bring 2 × 20, so the total ends at 60 + 40 =
        // 100.
        Give(Chest, 1);
        for (var i = 0; i < 2; i++)
        {
            Host.Seconds(2);
            Assert.Null(Host.TryFind(Popup + "/Body/Bubbles"));
            Host.Tap(Popup + "/Body/Open");
            Host.Seconds(2);
            Host.Tap(Popup + "/Body/Take");
        }

        Host.Seconds(2);
        Assert.Equal((0, coins + 100), (Amount(Chest), Amount(Coin)));
        Assert.Null(Host.TryFind(Popup));
    }

    [Fact]
    public void Who_wants_to_close_it_sees_what_is_in_it_first_and_that_flies_to_its_counter()
    {
        EnterRow("wsZsssw");
        var coins = Amount(Coin);
        Give(Chest, 1);
        Host.Seconds(2);
        // The first Escape opens the chest instead of closing the window, so the coins haven't
        // moved; the second one takes what is in it.
        Host.Press(Engine.Input.Key.Escape);
        Host.Seconds(1);
        Assert.Equal(coins, Amount(Coin));
        Host.Press(Engine.Input.Key.Escape);
        // Short enough to catch the coins in flight: the amount is already up by 20 while the
        // flying item is still in the scene. Two seconds later it has landed.
        Host.Seconds(0.4);
        Assert.Equal(coins + 20, Amount(Coin));
        Assert.NotNull(LoadedScenes.Current.Find<UIFlyItem>());
        Host.Seconds(2);
        Assert.Null(LoadedScenes.Current.Find<UIFlyItem>());
        Assert.Null(Host.TryFind(Popup));
    }

    [Fact]
    public void It_waits_until_no_other_window_is_open()
    {
        EnterRow("wsZsssw");
        // The window in the way is an empty one of the same kind, so looking for the popup by name
        // couldn't tell the two apart while it is open.
        var other = new RewardChestPopupModel([], isMeta: false, showBubbles: false);
        Get<WindowManager>().Show(other);
        Host.Seconds(1);
        Give(Chest, 1);
        Host.Seconds(2);
        // Nothing is owed, so the reward has been handed over and only its window is waiting.
        Assert.Empty(Get<Core.RewardManager.RewardManager>().Owed);
        Get<WindowManager>().Hide(other);
        Host.Seconds(2);
        Assert.NotNull(Host.TryFind(Popup));
    }

    [Fact]
    public void A_new_level_is_celebrated_first()
    {
        EnterRow("wsZsssw");
        var level = Get<PlayerController>().PlayerRecord.Level;
        // Enough experience for exactly one level, as the last assertion checks. It is applied
        // just before the chest, so the level and the chest compete for the screen.
        var stars = new ConsumablePack(Reference("Common/Items/Experience"), 60);
        var flight = new AnchorContext().AddAnchor(stars.Reference, Reference(Coin).Guid);
        Assert.True(Get<ItemManager>().Apply(new Transaction(stars, "test", flight)));
        Give(Chest, 1);
        Host.Until(() => Host.Hears("level_up"));
        Host.Seconds(1);
        Assert.NotNull(Host.TryFind("LevelUpWindow"));
        Assert.Null(Host.TryFind(Popup));
        Host.Tap("LevelUpWindow/Continue");
        Host.Seconds(2);
        Assert.NotNull(Host.TryFind(Popup));
        Assert.Equal(level + 1, Get<PlayerController>().PlayerRecord.Level);
    }

    [Fact]
    public void One_of_the_home_that_comes_elsewhere_is_opened_in_its_window_when_the_player_is_home()
    {
        const string HomeChest = "Common/Items/PorchChest";
        EnterRow("wsZsssw");
        Give(HomeChest, 1);
        Host.Seconds(3);
        Assert.Null(Host.TryFind(Popup));
        GoHome();
        Host.Until(() => Host.CanTap(Popup + "/Body/Open"));
        // Coming home opens the window but doesn't use up the chest, which still counts until
        // Take.
        Assert.Equal(1, Amount(HomeChest));
        Host.Tap(Popup + "/Body/Open");
        Host.Seconds(2);
        Host.Tap(Popup + "/Body/Take");
        Host.Seconds(2);
        Assert.Equal(0, Amount(HomeChest));
    }

    [Fact]
    public void One_that_the_player_is_still_owed_waits_until_it_has_come()
    {
        EnterRow("wsZsssw");
        // While it is held, the reward stays owed through the trip home and back to the board.
        // Once the flag is cleared, Apply hands it over and the window may come.
        var gift = new RewardManager.RewardItem(new Transaction(new ConsumablePack(Reference(Chest), 1), "test")) { IsHeld = true };
        Get<Core.RewardManager.RewardManager>().Add(gift);
        GoHome();
        Host.Tap("Travel");
        Host.Until(() => Host.CanTap("Merge board"));
        Host.Seconds(5);
        Assert.Null(Host.TryFind(Popup));
        gift.IsHeld = false;
        Get<Core.RewardManager.RewardManager>().Apply();
        Host.Until(() => Host.CanTap(Popup + "/Body/Open"));
    }

    /// <summary>
    /// The game ends at once, just after the gift, or when the window has had time to open. In each
    /// case the next start must pay out 2 × 20 = 40 coins, leave no chest and show no window.
    /// </summary>
    [Theory]
    [InlineData(0)]
    [InlineData(0.05)]
    [InlineData(1)]
    [InlineData(4)]
    public void Each_chest_is_opened_once_whenever_the_game_ends(double seconds)
    {
        EnterRow("wsZsssw");
        Host.Seconds(4);
        var coins = Amount(Coin);
        Give(Chest, 2);
        Host.Seconds(seconds);
        Restart();
        Host.Seconds(5);
        Assert.Equal((0, coins + 40), (Amount(Chest), Amount(Coin)));
        Assert.Null(Host.TryFind(Popup));
    }
}
