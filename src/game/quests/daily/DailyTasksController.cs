using Core.Items;
using Core.PlayerProfile;
using Core.UI.Components.Window;
using Game.DailyTasks.Analytics;
using Game.DailyTasks.Config;
using Game.DailyTasks.DailyTasks;
using Game.DailyTasks.Events;
using Game.DailyTasks.Records;
using Game.Location;
using Game.UI;

namespace Game.DailyTasks.Controller;

/// <summary>
/// Owns the list of daily tasks, wherever the player is: draws it, ends it with its day, and gives what the whole list brings.
/// Each of its files holds one matter.
/// </summary>
public sealed partial class DailyTasksController : ITick, IDisposable
{
    private readonly List<DailyTaskModel> _taskModels = [];
    private readonly CancellationTokenSource _end = new();
    private readonly CancellationToken _endToken;
    private DailyTasksGenerator? _tasksGenerator;
    private DailyTasksStreakScheduler? _streakScheduler;

    public DailyTasksController() => _endToken = _end.Token;

    public DailyTasksRecord DailyTasksRecord => ProfileManager.Get<DailyTasksRecord>();

    /// <summary>Whether the player has daily tasks by now.</summary>
    public bool IsStarted => DailyTasksRecord.IsStarted;

    /// <summary>The present list; empty until the player first opens it.</summary>
    public IReadOnlyList<DailyTaskModel> TaskModels => _taskModels;

    [Inject]
    private IProfileManager ProfileManager { get; set; } = null!;

    [Inject]
    private DailyTasksConfig Config { get; set; } = null!;

    [Inject]
    private Container Container { get; set; } = null!;

    [Inject]
    private EventDispatcher Dispatcher { get; set; } = null!;

    [Inject]
    private WindowManager WindowManager { get; set; } = null!;

    [Inject]
    private ItemManager ItemManager { get; set; } = null!;

    [Inject]
    private DailyTasksTracker DailyTasksTracker { get; set; } = null!;

    [Inject]
    private Attention Attention { get; set; } = null!;

    // It makes tasks that ask for this controller.
    private DailyTaskModelFactory TaskModelFactory => field ??= Container.Get<DailyTaskModelFactory>();

    public void Launch()
    {
        DailyTasksRecord.IsStarted = true;
        Initialize();
        Dispatcher.Dispatch(new DailyTasksEvent(DailyTasksEvent.STARTED));
    }

    /// <summary>Takes up the saved list as far as this version of the game knows its tasks.</summary>
    public void LoadTasks()
    {
        var record = DailyTasksRecord;
        EndTasks();
        record.RemoveTasks(task => !task.IsKnown || !Config.Has(task.DailyTaskType));
        var drawn = record.Tasks.Count(task => task.IsDrawn);
        if (drawn == 0)
        {
            record.RemoveTasks(static _ => true);
        }

        foreach (var task in record.Tasks)
        {
            if (!task.IsDrawn)
            {
                task.Total = Math.Min(task.Total, drawn);
            }

            _taskModels.Add(TaskModelFactory.Create(task));
        }
    }

    public void Tick() => _streakScheduler?.Update();

    public void Dispose()
    {
        EndTasks();
        _end.Cancel();
        _end.Dispose();
    }

    [Inject]
    private void Initialize()
    {
        var record = DailyTasksRecord;
        if (!record.IsStarted)
        {
            return;
        }

        // There may have been more days when it was saved.
        record.Streak %= Config.Streaks;
        record.ShownStreak %= Config.Streaks;
        _streakScheduler = new DailyTasksStreakScheduler(Config, record, FinishStreakInterval);
        _tasksGenerator = new DailyTasksGenerator(Config, record, ProfileManager.Get<LocationProfile>());
        LoadTasks();
    }

    private void EndTasks()
    {
        _taskModels.ForEach(static task => task.Dispose());
        _taskModels.Clear();
    }
}
