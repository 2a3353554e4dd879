using Core.GameState;
using Core.Items;
using Game.Core;
using Game.DailyTasks.Analytics;
using Game.DailyTasks.Config;
using Game.DailyTasks.Events;
using Game.DailyTasks.Records;
using Game.Items;

namespace Game.DailyTasks.DailyTasks;

/// <summary>
/// A task of the present list, which counts while the player plays. Each kind hears of its deeds by an event and calls
/// <see cref="AddProgress"/>. A list that makes way for a new one ends its tasks.
/// </summary>
public abstract class DailyTaskModel(DailyTaskRecord record, DailyTaskConfig config) : IEventListener, IDisposable
{
    private bool _isOver;

    /// <summary>Called at each change.</summary>
    public event Action<DailyTaskModel>? OnUpdated;

    public DailyTaskRecord Record => record;

    public DailyTaskConfig Config => config;

    /// <summary>What has opened the list in which the player sees the task; nothing while it is closed.</summary>
    public string PopupSource { get; set; } = "";

    /// <summary>Where in the list its reward begins its flight.</summary>
    public string RewardAnchor => $"Item:{record.DailyTaskType}";

    /// <summary>Whether its reward waits for the player.</summary>
    public bool IsReady => record is { IsComplete: true, IsClosed: false };

    bool IEventListener.IsListenerActive => !_isOver;

    bool IEventListener.IsListenerKilled => _isOver;

    [Inject]
    protected IGameStateManager StateManager { get; private set; } = null!;

    [Inject]
    protected EventDispatcher Dispatcher { get; private set; } = null!;

    [Inject]
    protected ItemManager ItemManager { get; private set; } = null!;

    [Inject]
    protected DailyTasksTracker DailyTasksTracker { get; private set; } = null!;

    public void AddProgress(int amount) => SetProgress(Math.Min(record.Current + amount, record.Total));

    public void SetProgress(int progress)
    {
        if (record.IsComplete)
        {
            return;
        }

        record.Current = progress;
        Update();
        if (record.IsComplete)
        {
            DailyTasksTracker.TrackTaskComplete(this);
        }
    }

    /// <summary>Gives the reward of a task that is done, once.</summary>
    public void Close()
    {
        if (_isOver || !IsReady)
        {
            return;
        }

        // Closed first: whoever hears of the transaction may come back here.
        record.IsClosed = true;
        var transaction = new Transaction(
            record.Reward, TransactionSource.DAILY_TASKS, new AnchorContext().AddAnchor(record.Reward.Reference, RewardAnchor));
        if (!ItemManager.Apply(transaction))
        {
            record.IsClosed = false;
            return;
        }

        Update();
        Dispatcher.Dispatch(new DailyTaskEvent(DailyTaskEvent.CLOSED, this));
        DailyTasksTracker.TrackTaskReward(this, transaction, PopupSource);
    }

    /// <summary>Whether the task counts where the player is now.</summary>
    public bool CheckGameState() => !record.IsExpeditionTask || StateManager.State is CoreState;

    /// <summary>Shows what a developer has changed.</summary>
    public void CheatUpdated() => OnUpdated?.Invoke(this);

    /// <summary>The task counts no longer.</summary>
    public void Dispose()
    {
        _isOver = true;
        OnUpdated = null;
        GC.SuppressFinalize(this);
    }

    private void Update()
    {
        OnUpdated?.Invoke(this);
        Dispatcher.Dispatch(new DailyTaskEvent(DailyTaskEvent.UPDATED, this));
    }
}
