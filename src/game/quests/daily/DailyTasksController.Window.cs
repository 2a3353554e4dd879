using Core.Common;
using Core.GameState;
using Game.DailyTasks.UI;
using Game.UI.Queue;

namespace Game.DailyTasks.Controller;

/// <summary>When the list opens.</summary>
public sealed partial class DailyTasksController
{
    private DailyTasksViewModel? _dailyTasksViewModel;

    /// <summary>
    /// Whether the list should open by itself: once a day, and whenever something is owed. The first time a lesson leads the
    /// player there.
    /// </summary>
    public bool IsWindowDue => DailyTasksRecord is { IsStarted: true, IsListKnown: true } record
        && (record.DailyTasksWindowShown.Date != TimeMachine.Today || record.UnTakenStreakRewards.Count > 0);

    [Inject]
    private QueueWindowManager QueueWindowManager { get; set; } = null!;

    /// <summary>Opens the list, unless it is open. Ends when it begins to show, with what plays its animations.</summary>
    /// <param name="source">What has opened it, for reports.</param>
    public async Flow<IDailyTaskViewAnimationsControl> ShowDailyTasksWindow(string source)
    {
        if (_taskModels.Count == 0)
        {
            RegenerateTasks();
        }

        if (_dailyTasksViewModel is { } open)
        {
            await open.ShowInitiation;
            return open.AnimationsControl!;
        }

        var record = DailyTasksRecord;
        var model = new DailyTasksViewModel(TaskModels, Config.StreaksRewards, record.Streak, record.StreakEndDate, source);
        _dailyTasksViewModel = model;
        model.HideCompletion.ContinueWith(() => _dailyTasksViewModel = null);
        WindowManager.Show(model);
        await model.ShowInitiation;
        record.DailyTasksWindowShown = TimeMachine.Now;
        if (record.ShownStreak != record.Streak)
        {
            record.ShownStreak = record.Streak;
            model.AnimationsControl!.ShowStreakChangeAnimation(record.Streak).SafeForget();
        }

        return model.AnimationsControl!;
    }

    internal void Enqueue(ShowDailyTasksWindowQueueAction action) =>
        QueueWindowManager.Enqueue(action, ShowWindowActionPriorities.ShowWindowAction, immediately: false, _endToken).SafeForget();

    [EventHandler(GameStateEvent.CHANGED)]
    private void EnqueueDailyTasksWindowShow()
    {
        if (IsWindowDue)
        {
            Enqueue(new ShowDailyTasksWindowQueueAction(this));
        }
    }
}
