namespace Game.DailyTasks.Controller;

/// <summary>How a day ends, and what becomes of the streak. A day on which something was left to do changes nothing.</summary>
public sealed partial class DailyTasksController
{
    public void FinishStreakInterval()
    {
        var record = DailyTasksRecord;
        if (!record.IsListKnown)
        {
            // Nobody could have begun it.
            return;
        }

        var isDone = record.IsDayDone;
        SaveUnTakenRewards();
        if (isDone)
        {
            record.Streak = NextStreakIndex();
        }

        RegenerateTasks();
    }

    public int NextStreakIndex() => (DailyTasksRecord.Streak + 1) % Config.Streaks;

    /// <summary>Keeps for the player what they have earned today and not collected.</summary>
    public void SaveUnTakenRewards()
    {
        var (record, isDone) = (DailyTasksRecord, DailyTasksRecord.IsDayDone);
        var open = record.Tasks.Where(task => !task.IsClosed).ToList();

        // The task for all of them counts what was collected, but whoever has done all of them has earned it, too.
        record.Owe(open.Where(task => isDone || task.IsComplete).Select(task => task.Reward));
        if (open.Count > 0 && isDone)
        {
            OweStreakReward();
        }
    }

    private void OweStreakReward()
    {
        var record = DailyTasksRecord;
        record.Owe(Config.StreaksRewards[record.Streak].Rewards);
        record.IsLastDayOwed |= record.Streak == Config.Streaks - 1;
    }
}
