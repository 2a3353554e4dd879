/*
 * Plays the order board by tapping named nodes and checks how a day's count of served orders leads
 * to tier rewards. Most tests set the count just below a tier (3, 7 or 15), put the needed goods
 * in stock and serve one order, so that the tier is reached by a real tap. Then they disturb the
 * reward by closing the window, travelling or killing the game, and compare coins. The tests on
 * the day's end move the clock or the stored end date instead. Serve prepares the first tier and
 * gives the balance that the reward must raise by 20.
 */
using Core.UI.StateView;
using Engine.Scenes;
using Engine.Text;
using Game.FlyItems;

/// <summary>Many orders in a day bring something, once.</summary>
public sealed class StreakTests : OrderFixture
{
    private const int Hour = 3600;

    /// <summary>
    /// The delays put the closing of the window at three different moments after the order is
    /// served; the outcome must be the same.
    /// </summary>
    [Theory]
    [InlineData(0.2)]
    [InlineData(1.5)]
    [InlineData(2.2)]
    public void A_tier_is_paid_once_also_if_the_player_closes_the_window_meanwhile(double seconds)
    {
        var coins = Serve();
        Host.Seconds(seconds);
        Host.Tap("OrderBoardView/Body/Close");
        Host.Until(() => Host.TryFind("OrdersRewardScreen/Body/Take") is not null, seconds: 5);
        Host.Seconds(1);
        // The order's own pay is in, but the 20 coins of the tier must not be there before Take is
        // tapped.
        Assert.Equal(coins, Amount("Coin"));
        Host.Tap("OrdersRewardScreen/Body/Take");
        Host.Seconds(2);
        Assert.Equal(coins + 20, Amount("Coin"));
    }

    [Fact]
    public void Beside_the_merge_board_the_order_is_paid_before_its_tier_is_shown()
    {
        Streak = 2;
        Give("1 Pots4", "1 Bakes4");
        Host.Tap("Merge board");
        Host.Seconds(1);
        Host.Tap("Tasks/Content/Orders/Order/Button/Give");
        Assert.NotNull(LoadedScenes.Current.Find<UIFlyItem>());
        Host.Until(() => Host.TryFind("OrdersRewardScreen") is not null, seconds: 3);
        // The coins in flight were there right after the tap and must have landed by the time the
        // reward screen shows.
        Assert.Null(LoadedScenes.Current.Find<UIFlyItem>());
    }

    [Fact]
    public void Beside_the_merge_board_the_tier_that_was_reached_is_ticked_off_and_then_comes_the_next()
    {
        Streak = 2;
        Give("1 Pots4", "1 Bakes4");
        Host.Tap("Merge board");
        Host.Seconds(1);
        Host.Tap("Tasks/Content/Orders/Order/Button/Give");
        // A few frames after serving, the card must still show the tier just reached, 3, and not
        // yet jump to 7.
        Host.Frames(5);
        Assert.Equal("3", Host.Find("MergeScreen/Streak/Card/Tier/Icon/Count").Get<Label>()!.Text);

        Host.Until(() => Host.TryFind("OrdersRewardScreen/Body/Take") is not null);
        Host.Seconds(1);
        Host.Tap("OrdersRewardScreen/Body/Take");
        // The waits must stay in this order: the tick shows first, and only then does the count of
        // the next tier replace it.
        Host.Until(() => Host.TryFind("MergeScreen/Streak/Card/Tier/Icon/Done") is not null);
        Host.Until(() => Host.TryFind("MergeScreen/Streak/Card/Tier/Icon/Count") is not null);
        Assert.Equal("7", Host.Find("MergeScreen/Streak/Card/Tier/Icon/Count").Get<Label>()!.Text);
    }

    [Theory]
    [InlineData(7, "Step")]
    [InlineData(15, "Final")]
    public void Beside_the_merge_board_only_the_last_tier_is_golden(int tier, string look)
    {
        // One below the tier, so that the single order served here reaches it: 6 becomes 7, 14
        // becomes 15.
        Streak = tier - 1;
        Give("1 Pots4", "1 Bakes4");
        Host.Tap("Merge board");
        Host.Seconds(1);
        Host.Tap("Tasks/Content/Orders/Order/Button/Give");
        Host.Frames(5);
        Assert.Equal($"{tier}", Host.Find("MergeScreen/Streak/Card/Tier/Icon/Count").Get<Label>()!.Text);
        Assert.Equal(look, Host.Find("MergeScreen/Streak/Card/Tier").Get<StateViewContainer>()!.State);
    }

    [Fact]
    public void The_last_box_stays_red_when_another_order_is_served_before_it_opens()
    {
        Streak = 14;
        // ToArray takes a snapshot, so replacing orders can't disturb the loop. Afterwards the
        // orders ask for the same single item, and two items in stock serve two of them.
        foreach (var order in Orders.ToArray())
        {
            Replace(order, "1 Pots4");
        }

        Give("2 Pots4");
        Open();
        Host.Tap("Button/Give");
        // Half a second is too short for the box to open, so the count goes from 14 past 15 to 16
        // while the reward for 15 is pending.
        Host.Seconds(0.5);
        Host.Tap("Button/Give");
        Assert.Equal(16, Streak);
        // Waiting for either colour lets a wrong box fail at the next line with a clear message
        // instead of as a timeout.
        Host.Until(() => Host.TryFind("Box_Red_Open") is not null || Host.TryFind("Box_Blue_Open") is not null);
        Assert.NotNull(Host.TryFind("Box_Red_Open"));
    }

    [Fact]
    public void A_tier_is_paid_once_also_if_the_player_sails_away_meanwhile()
    {
        var coins = Serve();
        Host.Seconds(0.2);
        Host.Tap("OrderBoardView/Body/Close");
        Host.Seconds(0.3);
        Host.Tap("Travel");
        Host.Seconds(8);
        // The screen may or may not be open after the journey. Whichever way it goes, the balance
        // must end up exactly 20 higher.
        if (Host.TryFind("OrdersRewardScreen/Body/Take") is not null)
        {
            Host.Tap("OrdersRewardScreen/Body/Take");
            Host.Seconds(2);
        }

        Assert.Equal(coins + 20, Amount("Coin"));
    }

    [Fact]
    public void A_tier_that_was_reached_before_the_game_was_killed_is_paid_at_the_next_start()
    {
        var coins = Serve();
        // Take is never tapped here. The reward must arrive without it after the kill, and the
        // count must stay at 3.
        Host.Seconds(10);
        Kill();
        Host.Seconds(3);
        Assert.Equal((coins + 20, 3), (Amount("Coin"), Streak));
    }

    [Fact]
    public void The_count_begins_anew_at_the_hour_of_the_next_day()
    {
        var end = Controller.OrderBoardRecord.StreakIntervalEndDate;
        // The date is in seconds, so dividing by 3600 and taking the rest by 24 gives the hour of
        // the day: 18000 would give 5.
        Assert.Equal(5, end / Hour % 24);
        Streak = 4;
        // A shift by whole days lets the new end be foretold: the same hour, nine days on.
        Restart(secondsLater: 9 * 24 * Hour);
        Assert.Equal(0, Streak);
        Assert.Equal(end + (9 * 24 * Hour), Controller.OrderBoardRecord.StreakIntervalEndDate);
    }

    [Fact]
    public void A_clock_that_was_ahead_neither_ends_the_day_nor_lets_it_last_for_months()
    {
        var end = Controller.OrderBoardRecord.StreakIntervalEndDate;
        Streak = 4;
        // With the clock 90 days back, the old end would lie three months ahead. It must move back
        // by the same 90 days while the count of 4 survives.
        Restart(secondsLater: -90 * 24 * Hour);
        Assert.Equal((4, end - (90 * 24 * Hour)), (Streak, Controller.OrderBoardRecord.StreakIntervalEndDate));
    }

    [Fact]
    public void The_window_closes_when_the_day_ends()
    {
        Open();
        Host.Seconds(1);
        // The day now ends in three seconds. The window is closed and opened again before that, so
        // the end comes while it is open.
        Controller.OrderBoardRecord.StreakIntervalEndDate = Core.Common.TimeMachine.NowSeconds() + 3;
        Host.Tap("OrderBoardView/Body/Close");
        Host.Seconds(0.5);
        Open();
        Host.Seconds(3);
        Assert.Null(Host.TryFind("OrderBoardView"));
    }

    /// <summary>Serves the order that brings the player to the first tier. Gives the coins that they have then.</summary>
    private int Serve()
    {
        Streak = 2;
        Give("1 Pots4", "1 Bakes4");
        Open();
        var coins = Amount("Coin");
        Host.Tap("Button/Give");
        Assert.Equal(3, Streak);
        // The balance was read before the tap, so the 7 coins that the order itself pays are
        // added. What comes on top of this is the tier's reward.
        return coins + 7;
    }
}
