/*
 * Sends the steps of a daily task to KTS as named events with a few properties. The task models
 * report completion and collected rewards, and the controller reports the reward of a whole list
 * once its transaction has been applied. Reports about a single task start from the same two
 * properties, built by Describe.
 */
using Core.Analytics;
using Core.Items;
using Game.DailyTasks.DailyTasks;

namespace Game.DailyTasks.Analytics;

/// <summary>Reports how the player gets on with daily tasks.</summary>
public sealed class DailyTasksTracker(KTS kts)
{
    /// <summary>The list has opened by itself.</summary>
    public const string AUTO_SOURCE = "auto";

    /// <summary>The player has opened the list.</summary>
    public const string DAILY_TASK_WIDGET = "daily_task_widget";
    public const string DAILY_TASK_INITIALIZE = "daily_task_initialize";
    public const string DAILY_TASK_COMPLETE = "daily_task_complete";
    public const string DAILY_TASK_REWARD = "daily_task_reward";
    public const string DAILY_TASK_TIER_REWARD = "daily_task_tier_reward";
    public const string DAILY_TASK_OPEN = "daily_task_open";

    public void TrackTaskPopupOpen(string source) =>
        kts.LogEvent(DAILY_TASK_OPEN, new OrderedDictionary<string, object?> { ["source"] = source });

    public void TrackTaskInitialize(DailyTaskModel task) => kts.LogEvent(DAILY_TASK_INITIALIZE, Describe(task));

    public void TrackTaskComplete(DailyTaskModel task) => kts.LogEvent(DAILY_TASK_COMPLETE, Describe(task));

    /// <summary>
    /// Without a transaction the payload key is still sent, with null as its value.
    /// </summary>
    public void TrackTaskReward(DailyTaskModel task, Transaction? transaction, string popupSource)
    {
        var properties = Describe(task);
        properties["payload"] = transaction?.Payload;
        properties["source"] = popupSource;
        kts.LogEvent(DAILY_TASK_REWARD, properties);
    }

    /// <summary>
    /// The tier is the streak at the moment of giving, counted from 0, so the first day reports 0.
    /// </summary>
    public void TrackTaskTierReward(int tier, Transaction transaction, string popupSource) => kts.LogEvent(
        DAILY_TASK_TIER_REWARD,
        new OrderedDictionary<string, object?> { ["tier"] = tier, ["payload"] = transaction.Payload, ["source"] = popupSource });

    /// <summary>
    /// The id is the enum member's name, so renaming a member changes the reports. The number is
    /// the target, not the progress: SpendCoins at 20 of 50 sends 50.
    /// </summary>
    private static OrderedDictionary<string, object?> Describe(DailyTaskModel task) =>
        new() { ["task_id"] = task.Record.DailyTaskType.ToString(), ["task_n"] = task.Record.Total };
}
