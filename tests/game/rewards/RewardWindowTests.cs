/*
 * Opens windows that give rewards and samples the item counters frame by frame: they must keep the
 * old number until the window's button is tapped, then climb to the new amount without falling
 * back. The string that names a button in the first theory is also the key in s_windows for the
 * code that opens its window. NumbersInSight does the sampling by reading the label of each
 * counter of an item that is neither faded out nor off the screen. The remaining tests cover
 * level-up gifts, leaving before the count has ended, and windows without a header.
 */
using Core.Bank.View;
using Core.Items;
using Core.UI.Components.Window;
using Engine.Assets;
using Engine.Scenes;
using Engine.Text;
using Engine.Ui;
using Game.Items;
using Game.Map.ExpeditionComplete;
using Game.Profile;
using Game.Rewards;
using Game.UI;
using PendingRewards = Core.RewardManager.RewardManager;
using PlayerItems = Game.Items.ItemConfig;

/// <summary>What a window gives lands on counters that are there, one row of them, and the player sees the numbers rise.</summary>
public sealed class RewardWindowTests : OrderFixture
{
    private static readonly Dictionary<string, Action> s_windows = new()
    {
        ["ExpeditionCompleteWindow/Continue"] = static () => Get<WindowManager>().Show(new ExpeditionCompleteModel("P_001PE")),
        ["LevelUpWindow/Continue"] = static () => Get<PlayerController>().ProvideLevel(2),
        ["BankRewardPopup/Take"] = static () =>
        {
            var packs = new[] { ConsumablePack.Parse("20 Coin") };
            var owed = Get<PendingRewards>();
            // The reward is owed before the window opens, and the window itself gives nothing. The
            // 20 coins arrive through Apply when it closes.
            owed.Add(new global::RewardManager.RewardItem(new Transaction(packs, "test", new AnchorContext().AddPacks(packs))));
            var model = new BankRewardPopupModel(packs, rewardIcon: null);
            model.OnClose += owed.Apply;
            Get<WindowManager>().Show(model);
        },
    };

    [Theory]
    [InlineData("BankRewardPopup/Take", false)]
    [InlineData("BankRewardPopup/Take", true)]
    [InlineData("LevelUpWindow/Continue", false)]
    [InlineData("LevelUpWindow/Continue", true)]
    [InlineData("ExpeditionCompleteWindow/Continue", false)]
    public void Rewards_are_seen_to_land_on_the_one_row_of_counters(string button, bool isOnBoard)
    {
        if (isOnBoard)
        {
            Host.Tap("Merge board");
            Host.Seconds(1);
        }

        // Taken before the window opens, as the counters have to show this number until the button
        // is tapped.
        var coins = Amount("Coin");
        s_windows[button]();
        for (var frame = 0; frame < 150; frame++)
        {
            Host.Frames(1);
            var numbers = NumbersInSight();
            // No counter in sight is allowed here, but two would mean a second row.
            Assert.InRange(numbers.Count, 0, 1);
            Assert.All(numbers, number => Assert.Equal(coins, number));
        }

        Host.Tap(button);
        var seen = new List<int>();
        for (var frame = 0; frame < 150; frame++)
        {
            Host.Frames(1);
            var numbers = NumbersInSight();
            // The lower bound turns from 0 to 1 once a number has been seen: the counter may take
            // its time to appear, but must not vanish again within these frames.
            Assert.InRange(numbers.Count, seen.Count == 0 ? 0 : 1, 1);
            seen.AddRange(numbers);
        }

        Assert.Equal((coins, Amount("Coin")), (seen[0], seen[^1]));
        // A list that equals its sorted self never falls.
        Assert.Equal(seen.Order(), seen);
        // A counter that jumped straight to the new amount would show two distinct numbers, so
        // five or more prove that it counts up.
        Assert.InRange(seen.Distinct().Count(), 5, int.MaxValue);
    }

    [Theory]
    [InlineData("Energy", false)]
    [InlineData("Energy", true)]
    [InlineData("MetaEnergy", false)]
    [InlineData("MetaEnergy", true)]
    public void What_a_new_level_refills_is_counted_when_it_lands(string item, bool isOnBoard)
    {
        // Restarts the game, so it has to come before the board is opened.
        LetOilRefill();
        // Makes room for the refill, since the last number must be at least one above the first.
        Give("-30 Energy");
        Host.Seconds(1);
        if (isOnBoard)
        {
            Host.Tap("Merge board");
            Host.Seconds(1);
        }

        var before = Amount(item);
        Get<PlayerController>().ProvideLevel(3);
        var seen = Watch(150);
        // Passes on an empty list too, so a counter that stays hidden behind the window is fine.
        // After the tap at least one number is needed, because seen[0] is read.
        Assert.All(seen, number => Assert.Equal(before, number));
        Host.Tap("LevelUpWindow/Continue");
        seen = Watch(150);
        Assert.Equal((before, Amount(item)), (seen[0], seen[^1]));
        Assert.InRange(seen[^1], before + 1, int.MaxValue);
        Assert.Equal(seen.Order(), seen);

        // Moves the game on by one frame for each reading. The spread runs the lazy query at once
        // and in order, so the list is a timeline. Parsing an amount of 0 serves only to get the
        // item's reference.
        List<int> Watch(int frames) => [.. Enumerable.Range(0, frames).SelectMany(_ =>
        {
            Host.Frames(1);
            return NumbersInSight(ConsumablePack.Parse($"0 {item}").Reference);
        })];
    }

    [Fact]
    public void A_new_level_gives_each_thing_once_and_takes_the_experience_at_once()
    {
        Get<PlayerController>().PlayerRecord.Level = 3;
        Give("-30 Energy", "115 Experience");
        Host.Until(() => Host.CanTap("LevelUpWindow/Continue"));
        Host.Seconds(1);
        // Compares the whole list, so a gift shown twice or in another order fails.
        Assert.Equal(["70", "7", "46"], LoadedScenes.Current.FindAll<RewardView>().Select(gift => gift.SceneObject.GetInChildren<Label>()!.Text));

        Host.Tap("LevelUpWindow/Continue");
        for (var frame = 0; frame < 60; frame++)
        {
            Host.Frames(1);
            // Unlike the gifts, experience must not lag: in each frame the bar shows the amount
            // that the player really has.
            Assert.Equal(Amount("Experience"), int.Parse(Host.Find("Level/Bar/Amount").Get<Label>()!.Text));
        }
    }

    [Theory]
    [InlineData("Settings", "SettingsWindow")]
    [InlineData("Merge board", "MergeScreen")]
    [InlineData("Coins/More", "Bank")]
    public void Who_goes_on_at_once_has_everything_and_is_kept_by_nothing(string button, string screen)
    {
        var coins = Amount("Coin");
        s_windows["BankRewardPopup/Take"]();
        Host.Seconds(1);
        Host.Tap("BankRewardPopup/Take");
        // Leaves little time between taking the reward and going elsewhere. The next button must
        // still answer, and all 20 coins must be there in the end.
        Host.Seconds(0.35);
        Host.Tap(button);
        Host.Seconds(1);
        Assert.NotNull(Host.TryFind(screen));
        Assert.Equal(coins + 20, Amount("Coin"));
    }

    [Fact]
    public void Without_words_of_its_own_a_window_keeps_none_of_the_last_one()
    {
        // The order matters: the window first shows a header and then gets none, so text left over
        // from the first round would show up in the second.
        foreach (var (header, shown) in new[] { ("ordertable.streakreward.head", true), (null, false) })
        {
            Get<WindowManager>().Show(new RewardPopupModel([ConsumablePack.Parse("5 Coin")], header, "Meta/OrderBoard/OrderRewardScreen/OrdersRewardScreen"));
            Host.Seconds(1);
            Assert.Equal(shown, Host.Find("OrdersRewardScreen/Body/Header").Get<Label>()!.Text.Length > 0);
            Host.Tap("OrdersRewardScreen/Take");
            Host.Seconds(2);
        }
    }

    private void LetOilRefill()
    {
        Write("Test/Refills", """
            { "$type": "Core.Items.ItemConfig", "rechargeables": [{ "item": "Common/Items/MetaEnergy", "interval": 100000, "maximum": 200 }] }
            """);
        Restart();
        // Comes after the restart because the manager must be that of the new game, and the asset
        // has been written by then.
        Get<RechargeManager>().Register(AssetStore.Current.LoadNow<Core.Items.ItemConfig>("Test/Refills")!.Rechargeables, new RechargeableProfile());
    }

    /// <summary>
    /// Without an item it looks for coins. A label such as "70/100" counts as 70, because only the
    /// part before the slash is parsed.
    /// </summary>
    private List<int> NumbersInSight(ItemReference? item = null) =>
    [
        .. LoadedScenes.Current.FindAll<Widget>()
            .Where(counter => counter.Item.Equals(item ?? Get<PlayerItems>().Coin) && IsInSight(counter.Transform))
            .Select(counter => int.Parse(counter.SceneObject.GetInChildren<Label>()!.Text.Split('/')[0])),
    ];

    /// <summary>
    /// Climbs from the counter to the root, as a parent with an alpha of 0 hides it as well. A
    /// group that is still fading counts as visible. What is left is the position: a counter at or
    /// beyond the screen's zero edge is out of sight.
    /// </summary>
    private bool IsInSight(Transform counter)
    {
        for (var place = counter; place is not null; place = place.Parent)
        {
            if (place.SceneObject.Get<CanvasGroup>() is { Alpha: 0 })
            {
                return false;
            }
        }

        return Host.PointOf(counter.SceneObject).Y > 0;
    }
}
