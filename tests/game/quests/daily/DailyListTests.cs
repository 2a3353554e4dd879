/*
 * Follows the daily list through its life: first look, end of the day, streak, reopening and
 * loading of old saves. The tests set up the saved record or the list through the fixture, then
 * restart the game with the clock moved, and read the result from the record, the models and the
 * windows. Opening the list matters in most of them, because a list that was never seen is neither
 * filled nor counted.
 */
using Core.Items;
using Core.PlayerProfile;
using Core.UI.Components.Window;
using Game.Core;
using Game.DailyTasks;
using Game.DailyTasks.DailyTasks;
using Game.DailyTasks.Records;
using Game.DailyTasks.UI;
using Game.Location;
using Shared.TaskUtils;

/// <summary>How lists come and go with the days.</summary>
public sealed class DailyListTests : DailyTasksFixture
{
    private static DateTime Now => Core.Common.TimeMachine.Now;

    [Fact]
    public void The_first_list_comes_with_the_first_look_and_stays_for_the_day()
    {
        Assert.Empty(Tasks);
        OpenList();
        var list = Describe();
        // Five tasks and the one for completing them all, which stands last and therefore has a
        // total of 5. The types must all differ.
        Assert.Equal(6, list.Count);
        Assert.Equal(6, Saved.Tasks.Select(task => task.DailyTaskType).Distinct().Count());
        Assert.Equal((DailyTaskType.CompleteAllTasks, 5), (Saved.Tasks[^1].DailyTaskType, Saved.Tasks[^1].Total));
        Restart();
        Assert.Equal(list, Describe());
    }

    [Fact]
    public void Tasks_for_islands_come_first_as_long_as_there_is_an_island_to_play()
    {
        // Twenty lists are made, so that a lucky order in one of them cannot pass the test.
        for (var i = 0; i < 20; i++)
        {
            Controller.RegenerateTasks();
            Assert.True(Saved.Tasks[0].IsExpeditionTask);
        }

        // With every island marked as passed there is none left to play, and no island task may be
        // drawn.
        foreach (var island in Get<IProfileManager>().Get<LocationProfile>().Locations.OfType<CoreRecord>())
        {
            island.State = LocationState.ACTIVE_PASSED;
        }

        for (var i = 0; i < 20; i++)
        {
            Controller.RegenerateTasks();
            Assert.DoesNotContain(Saved.Tasks, task => task.IsExpeditionTask);
        }
    }

    /// <summary>
    /// The upper end is included only if a step lands on it: 10 to 25 by 5 gives 25, but 10 to 24
    /// stops at 20. A step of 0 counts by ones. With 200 draws it is practically certain that each
    /// possible amount turns up.
    /// </summary>
    [Theory]
    [InlineData(10, 25, 5, "10 15 20 25")]
    [InlineData(10, 24, 5, "10 15 20")]
    [InlineData(7, 7, 0, "7")]
    [InlineData(1, 3, 0, "1 2 3")]
    public void Amounts_are_drawn_in_steps(int from, int to, int step, string amounts) => Assert.Equal(
        amounts,
        string.Join(' ', Enumerable.Range(0, 200).Select(_ => DailyTasksGenerator.GetAmountFromRange(new(from, to), step)).Distinct().Order()));

    [Theory]
    [InlineData(10, 10, 1)]
    [InlineData(10, 9, 0)]
    public void A_day_on_which_all_was_done_moves_the_mark_once_however_long_the_player_is_away(int first, int second, int streak)
    {
        OpenList();
        CloseList();
        SetTasks((DailyTaskType.SpendCoins, first, 10), (DailyTaskType.MergeAnyItems, second, 10));
        // Collected before the coins are counted, so its 7 is not part of what is owed later. In
        // the first case the other task is done but not collected, which leaves 7 + 9 + 60 = 76.
        // In the second it stands at 9 of 10, so the streak stays 0 and no reward screen is
        // awaited.
        Tasks[0].Close();
        var coins = Amount("Coin");
        Restart(secondsLater: 3 * Day);
        Host.Seconds(1);
        Assert.Equal(streak, Saved.Streak);
        Assert.Equal(6, Tasks.Count);
        Assert.All(Saved.Tasks, task => Assert.Equal(0, task.Current));

        // What was done and not collected, what all of it together brings, and the first day of the streak.
        var owed = streak * (7 + 9 + 60);
        if (owed > 0)
        {
            Host.Until(() => Host.TryFind("DailyTasksRewardScreen") is not null);
            Host.Seconds(1);
            Host.Tap("DailyTasksRewardScreen/Body/Take");
        }

        Host.Until(() => Host.TryFind("DailyTasksView") is not null);
        Host.Seconds(4);
        Assert.Equal(coins + owed, Amount("Coin"));
        Assert.Empty(Saved.UnTakenStreakRewards);
    }

    [Fact]
    public void A_list_that_nobody_has_seen_does_not_count_as_done()
    {
        Restart(secondsLater: 3 * Day);
        Host.Seconds(2);
        Assert.Equal(0, Saved.Streak);
        Assert.Empty(Tasks);
        Assert.Empty(Saved.UnTakenStreakRewards);
        Assert.Null(Host.TryFind("DailyTasksView"));
    }

    [Fact]
    public void A_day_ends_at_four_and_a_clock_that_was_ahead_or_is_set_back_keeps_nobody_waiting()
    {
        OpenList();
        var end = Saved.StreakEndDate;
        Assert.Equal((4, 0), (end.Hour, end.Minute));
        Assert.InRange((end - Now).TotalHours, 0, 48);
        Restart(secondsLater: -Day);
        Assert.InRange((Saved.StreakEndDate - Now).TotalHours, 0, 48);
        // An end 90 days ahead stands for a save made while the clock was wrong; the restart has
        // to bring it back within two days.
        Saved.StreakEndDate = Now.AddDays(90);
        Restart();
        Assert.InRange((Saved.StreakEndDate - Now).TotalHours, 0, 48);
    }

    [Fact]
    public void The_list_closes_when_its_day_ends_and_the_next_one_is_new()
    {
        OpenList();
        CloseList();
        SetTasks((DailyTaskType.SpendCoins, 0, 10));
        // Four seconds leave time to open the list, which takes one, and the five that follow
        // carry the clock past the end while the window is showing.
        Saved.StreakEndDate = Now.AddSeconds(4);
        OpenList();
        Host.Seconds(5);
        Assert.Null(Host.TryFind("DailyTasksView"));
        Assert.Equal(6, Tasks.Count);
    }

    [Fact]
    public void The_list_may_close_while_its_mark_moves()
    {
        OpenList();
        CloseList();
        Saved.Streak = 1;
        // Not awaited, so that the window can be hidden 1.5 seconds later while its showing is
        // still under way.
        Controller.ShowDailyTasksWindow("test").SafeForget();
        Host.Seconds(1.5);
        Get<WindowManager>().Hide<DailyTasksView>();
        Host.Seconds(3);
        Assert.Null(Host.TryFind("DailyTasksView"));
    }

    [Fact]
    public void A_list_is_seen_by_itself_once_a_day()
    {
        OpenList();
        Restart();
        Host.Seconds(5);
        Assert.Null(Host.TryFind("DailyTasksView"));
        Restart(secondsLater: Day);
        Host.Until(() => Host.TryFind("DailyTasksView") is not null);
    }

    [Fact]
    public void Tasks_and_days_that_a_new_version_no_longer_has_are_left_out()
    {
        OpenList();
        CloseList();
        SetTasks((DailyTaskType.SpendCoins, 10, 10));
        // The goal counts the DestroyEntity task added next. When the restart drops that task, the
        // goal must shrink as well: closing the one task left is enough to make the last one
        // ready. The streak of 8 starts again at 1.
        Saved.Tasks[^1].Total = 2;
        Saved.AddTask(new DailyTaskRecord(DailyTaskType.DestroyEntity, ConsumablePack.Parse("7 Coin"), 10));
        Saved.Streak = 8;
        Restart();
        Assert.Equal([DailyTaskType.SpendCoins, DailyTaskType.CompleteAllTasks], Saved.Tasks.Select(task => task.DailyTaskType));
        Assert.Equal(1, Saved.Streak);
        Tasks[0].Close();
        Assert.True(Tasks[1].IsReady);
    }

    private static List<string> Describe() => [.. Saved.Tasks.Select(task => $"{task.DailyTaskType} {task.Total} {task.Reward}")];
}
