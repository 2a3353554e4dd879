/*
 * Builds the developer menu's buttons for daily tasks, which work directly on the record, task
 * models and scheduler that the rest of the controller uses. Cheats offers a lone Start button
 * until the controller is started, then the list from GetCheats, with a group for each task from
 * GetTaskCheats. Changes to the streak or the list go through the same methods as the end of a
 * real day.
 */
using Core.Admin.Cheat;
using Game.DailyTasks.DailyTasks;
using Game.DailyTasks.Events;

namespace Game.DailyTasks.Controller;

/// <summary>The page of the developer menu.</summary>
public sealed partial class DailyTasksController : ICheatProvider
{
    private const string CheatSource = "cheats";

    public IEnumerable<CheatList> Cheats => [new("Daily Tasks", IsStarted ? GetCheats() : [Reload("Start", Launch)])];

    /// <summary>
    /// Titles are plain text made when the list is built, so buttons that change what they show
    /// carry CheatAction.Reload.
    /// </summary>
    private static CheatItem.Button Reload(string label, Action deed) => new(label, deed, CheatAction.Reload);

    private static CheatItem.GroupH GetTaskCheats(DailyTaskModel task)
    {
        var record = task.Record;
        // Progress stays between 0 and Total with the first two: at 5 of 5, +1 leaves 5, and at 0,
        // -1 leaves 0.
        return new CheatItem.GroupH(
            Set("-1", () => Math.Max(0, record.Current - 1)),
            Set("+1", () => Math.Min(record.Total, record.Current + 1)),
            Set("0", static () => 0),
            Set("Max-1", () => record.Total - 1),
            Set("Max", () => record.Total),
            Reload("Close", () =>
            {
                // Progress is filled up before closing, so the task isn't closed with a part left
                // to do.
                record.Current = record.Total;
                task.Close();
            }))
        {
            Title = $"{record.DailyTaskType} {record.Current}/{record.Total} {(record.IsClosed ? "Closed" : "Active")}",
        };

        // Takes a function, not a number, so that progress is worked out from the record when the
        // button is pressed. CheatUpdated comes after the change, so the model finds the new
        // value.
        CheatItem.Button Set(string label, Func<int> progress) => Reload(label, () =>
        {
            record.Current = progress();
            task.CheatUpdated();
        });
    }

    private IEnumerable<CheatItem> GetCheats() =>
    [
        Reload("Stop", Stop),
        new CheatItem.Button("OpenWindow", () => ShowDailyTasksWindow(CheatSource).SafeForget()),
        new CheatItem.Button("OpenWindowAndPlayStreakChangeAnimation", () => ShowStreakChange().SafeForget()),
        new CheatItem.GroupH(
            Reload("-1", () => DailyTasksRecord.Streak = Math.Max(0, DailyTasksRecord.Streak - 1)),
            Reload("+1", () => DailyTasksRecord.Streak = NextStreakIndex()),
            Reload("Reset", () => DailyTasksRecord.Streak = 0))
        {
            Title = $"Streak: {DailyTasksRecord.Streak}",
        },
        Reload("Regenerate Tasks", RegenerateTasks),
        Reload("Next Streak", () =>
        {
            // Rewards must be saved first: the streak reward is looked up by the current Streak,
            // and RegenerateTasks removes the tasks they are read from. Unlike
            // FinishStreakInterval, this moves the streak on even if the day isn't done; with 7
            // streaks, 6 wraps to 0.
            SaveUnTakenRewards();
            DailyTasksRecord.Streak = NextStreakIndex();
            RegenerateTasks();
        }),
        .. _taskModels.Select(GetTaskCheats),
        new CheatItem.GroupV(DailyTasksRecord.UnTakenStreakRewards.Select(
            pack => new CheatItem.Text($"{pack.Reference.AssetName}  {pack.Amount}")))
        {
            Title = "UnTaken Rewards",
        },
    ];

    /// <summary>
    /// The window is awaited first, then its animation. It shows the streak as it stands and
    /// doesn't raise it.
    /// </summary>
    private async Flow ShowStreakChange() =>
        await (await ShowDailyTasksWindow(CheatSource)).ShowStreakChangeAnimation(DailyTasksRecord.Streak);

    private void Stop()
    {
        // The flag, the tasks and the scheduler are all dealt with before STOPPED goes out, so
        // listeners find the controller already stopped. The streak and the rewards owed aren't
        // touched here.
        DailyTasksRecord.IsStarted = false;
        ClearTasks();
        _streakScheduler = null;
        Dispatcher.Dispatch(new DailyTasksEvent(DailyTasksEvent.STOPPED));
    }
}
