using Game.DailyTasks.DailyTasks;

namespace Game.DailyTasks.Events;

/// <summary>Something has happened to a daily task.</summary>
public sealed class DailyTaskEvent(string type, DailyTaskModel dailyTaskModel) : Event(type)
{
    /// <summary>It has come onto the list, got on, or was collected.</summary>
    public const string UPDATED = "DailyTaskEvent.UPDATED";

    /// <summary>The player has collected its reward.</summary>
    public const string CLOSED = "DailyTaskEvent.CLOSED";

    public DailyTaskModel DailyTaskModel { get; } = dailyTaskModel;
}

/// <summary>From now on there are daily tasks, or none.</summary>
public sealed class DailyTasksEvent(string type) : Event(type)
{
    public const string STARTED = "DailyTasksEvent.STARTED";
    public const string STOPPED = "DailyTasksEvent.STOPPED";
}
