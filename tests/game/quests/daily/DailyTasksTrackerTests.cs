/*
 * Checks the exact lines that the tracker reports for a daily task, from opening the list to its
 * rewards. The tracker writes to a recorder and is called directly, so no task has to be played.
 * The lines must come in the order of the calls.
 */
using Core.Items;
using Game.DailyTasks;
using Game.DailyTasks.Analytics;
using Game.DailyTasks.Config;
using Game.DailyTasks.DailyTasks;
using Game.DailyTasks.Records;

public sealed class DailyTasksTrackerTests : GameFixture
{
    [Fact]
    public void The_life_of_a_daily_task_is_reported()
    {
        var recorder = new RecordingKTS();
        var tracker = new DailyTasksTracker(recorder);
        // The reward may be null here, since the reports take only the type and the total from the
        // task, and the payload from the transaction.
        var task = new DestroyEntityDailyTaskModel(new DailyTaskRecord(DailyTaskType.DestroyEntity, null!, 6), new DailyTaskConfig());
        tracker.TrackTaskPopupOpen("auto");
        tracker.TrackTaskInitialize(task);
        tracker.TrackTaskComplete(task);
        tracker.TrackTaskReward(task, new Transaction("paid", [], ""), "daily_task_widget");
        tracker.TrackTaskTierReward(2, new Transaction("owed", [], ""), "auto");
        Assert.Equal(
            [
                "daily_task_open source=auto",
                "daily_task_initialize task_id=DestroyEntity task_n=6",
                "daily_task_complete task_id=DestroyEntity task_n=6",
                "daily_task_reward task_id=DestroyEntity task_n=6 payload=paid source=daily_task_widget",
                "daily_task_tier_reward tier=2 payload=owed source=auto",
            ],
            recorder.Lines.Select(line => line.Trim()));
    }
}
