/*
 * Gives the game a config with only two ordinary tasks although five are asked for, and checks
 * that such a list can still be finished.
 */
using Game.DailyTasks;

/// <summary>Designers have thought of too few tasks for a whole list.</summary>
public sealed class ShortListTests() : DailyTasksFixture("""
    {
      "$type": "DailyTasksConfig", "launchLevel": 6, "tasksAmount": 5, "streaksEndHour": 4,
      "dailyTaskConfigs": [
        { "dailyTaskType": "SpendCoins", "reward": "1 Coin", "icon": "items/coin", "description": "dailytasks.SpendCoins" },
        { "dailyTaskType": "MergeAnyItems", "reward": "1 Coin", "icon": "items/coin", "description": "dailytasks.MergeAnyItems" },
        { "dailyTaskType": "CompleteAllTasks", "reward": "1 Coin", "icon": "items/coin", "description": "dailytasks.CompleteAllTasks" }
      ],
      "streaksRewards": [{ "rewards": ["1 Coin"] }]
    }
    """)
{
    [Fact]
    public void A_list_with_fewer_tasks_can_be_completed()
    {
        OpenList();
        // The two tasks and the one for all of them, whose goal must be 2 and not 5.
        Assert.Equal(3, Tasks.Count);
        // One step of progress finishes each task, as the config names no amounts.
        foreach (var task in Tasks.Take(2).ToList())
        {
            task.AddProgress(1);
            task.Close();
        }

        Assert.Equal((DailyTaskType.CompleteAllTasks, true), (Tasks[2].Record.DailyTaskType, Tasks[2].IsReady));
    }
}
