/*
 * Checks that coins from tasks, from the whole list and from the streak are paid exactly once,
 * even if the player presses twice, leaves or loses the game in between. Each test notes the
 * coins, collects through the buttons, interrupts or restarts, and compares the sum. Rewards that
 * were earned but not taken wait in the saved record and come back in the reward screen.
 */
using Core.Items;
using Engine.Drawing;
using Game.DailyTasks;
using Shared.TaskUtils;

/// <summary>Each reward of the list comes exactly once, whatever the player does meanwhile.</summary>
public sealed class DailyRewardTests : DailyTasksFixture
{
    /// <summary>
    /// Coins for the first day of a streak, on top of the fixture's 7 for a task and 9 for the
    /// whole list.
    /// </summary>
    private const int FirstDay = 60;

    [Fact]
    public void A_reward_is_given_once_also_if_the_button_is_pressed_twice_and_the_game_killed()
    {
        SetTasks((DailyTaskType.SpendCoins, 10, 10), (DailyTaskType.MergeAnyItems, 3, 10));
        OpenList();
        var coins = Amount("Coin");
        // The handler is called directly, twice with no time in between, so the second press comes
        // before the window can react to the first.
        var take = Host.Find("Task/Card/Take").Get<Engine.Ui.Button>()!;
        take.Clicked!();
        take.Clicked!();
        // This task is at 3 of 10, so closing it must neither pay nor move the count of the last
        // task, which stays at 1.
        Tasks[1].Close();
        Assert.Equal((coins + 7, 1), (Amount("Coin"), Tasks[2].Record.Current));
        Host.Seconds(3);
        Kill();
        Tasks[0].Close();
        Assert.Equal((coins + 7, 1), (Amount("Coin"), Tasks[2].Record.Current));
    }

    /// <summary>
    /// What the player does, and how many seconds after the second reward was taken.
    /// </summary>
    public static TheoryData<string, double> Interruptions => new()
    {
        { "none", 0 },
        { "close", 0.3 },
        { "close", 1.7 },
        { "close", 2.2 },
        { "sail", 0.5 },
        { "sail", 2 },
        { "sail", 4 },
        { "kill", 2.2 },
        { "kill", 5 },
    };

    [Theory]
    [MemberData(nameof(Interruptions))]
    public void What_a_whole_list_brings_comes_once_also_if_the_player_leaves_meanwhile(string deed, double seconds)
    {
        OpenList();
        CloseList();
        SetTasks((DailyTaskType.SpendCoins, 10, 10));
        OpenList();
        var coins = Amount("Coin");
        // The first tap takes the 7 for the only task, which completes the list. After the wait
        // the same path finds the card for all tasks, and the second tap takes its 9.
        Host.Tap("Task/Card/Take");
        Host.Seconds(2.5);
        Host.Tap("Task/Card/Take");
        Host.Seconds(seconds);
        Assert.Equal(coins + 7 + 9, Amount("Coin"));
        switch (deed)
        {
            case "close":
                Host.Press(Engine.Input.Key.Escape);
                break;
            case "sail":
                Get<Core.GameState.IGameStateManager>().Enter<Game.Core.CoreState, Game.UI.Transition.DefaultTransition>();
                Host.Seconds(5);
                break;
            case "kill":
                Kill();
                break;
        }

        // Whatever the interruption was, the streak's reward must still be offered, and after it
        // is taken a restart must not offer it again.
        Host.Until(() => Host.CanTap("DailyTasksRewardScreen/Body/Take"), seconds: 15);
        Host.Seconds(1);
        Host.Tap("DailyTasksRewardScreen/Body/Take");
        Host.Seconds(3);
        Assert.Equal(coins + 7 + 9 + FirstDay, Amount("Coin"));
        Restart();
        Host.Seconds(5);
        Assert.Null(Host.TryFind("DailyTasksRewardScreen"));
        Assert.Equal(coins + 7 + 9 + FirstDay, Amount("Coin"));
    }

    [Theory]
    [InlineData(5, "ui/box_blue_open")]
    [InlineData(6, "ui/box_red_open")]
    public void A_list_that_is_collected_the_next_morning_comes_out_of_the_box_of_its_day(int day, string box)
    {
        OpenList();
        CloseList();
        SetTasks((DailyTaskType.SpendCoins, 10, 10));
        // Set while the list is finished but not collected, so the restart two days later closes
        // that day: a streak of 5 leads to the blue box, 6 to the red one.
        Saved.Streak = day;
        Restart(secondsLater: 2 * Day);
        Host.Until(() => Host.CanTap("DailyTasksRewardScreen/Body/Take"), seconds: 15);
        Assert.Same(PictureStore.Get(box), Host.Find("DailyTasksRewardScreen/Body/Picture").Get<Engine.Ui.Image>()!.Picture);

        Host.Seconds(1);
        Host.Tap("DailyTasksRewardScreen/Body/Take");
        Host.Seconds(3);
        Assert.False(Saved.IsLastDayOwed);
    }

    [Fact]
    public void Whoever_opens_the_list_while_its_gift_still_flies_sees_it_once()
    {
        OpenList();
        CloseList();
        Saved.Owe([ConsumablePack.Parse("9 Coin")]);
        Restart();
        Host.Until(() => Host.CanTap("DailyTasksRewardScreen/Body/Take"), seconds: 15);
        Host.Seconds(1);
        Host.Tap("DailyTasksRewardScreen/Body/Take");
        Host.Until(() => Host.CanTap("DailyTasks/Button"));
        Host.Seconds(0.4);
        // Opened and closed by hand shortly after the gift was taken; the list must not then come
        // up a second time by itself.
        OpenList();
        CloseList();
        Host.Seconds(5);
        Assert.Null(Host.TryFind("DailyTasksView"));
    }

    [Fact]
    public void What_is_owed_is_shown_in_one_window_and_stays_owed_when_the_player_cannot_have_it()
    {
        // The player cannot pay a million energy, so the rewards fail together: not even the 3 and
        // 4 coins arrive, and all three entries stay owed. Presenting them twice must still give a
        // single window, gone after one tap.
        Saved.Owe([ConsumablePack.Parse("3 Coin"), ConsumablePack.Parse("4 Coin"), ConsumablePack.Parse("-1000000 Energy")]);
        Controller.PresentRewards("test").SafeForget();
        Controller.PresentRewards("test").SafeForget();
        Host.Seconds(1);
        var coins = Amount("Coin");
        Host.Tap("DailyTasksRewardScreen/Body/Take");
        Host.Seconds(1);
        Assert.Null(Host.TryFind("DailyTasksRewardScreen"));
        Assert.Equal((coins, 3), (Amount("Coin"), Saved.UnTakenStreakRewards.Count));
    }
}
