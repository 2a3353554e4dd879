/*
 * Recounts the collected tasks at each CLOSED event instead of adding one, so a repeated event
 * cannot count a task twice.
 */
using Game.DailyTasks.Config;
using Game.DailyTasks.Controller;
using Game.DailyTasks.Events;
using Game.DailyTasks.Records;

namespace Game.DailyTasks.DailyTasks;

/// <summary>Counts how many other tasks of the list were collected.</summary>
public sealed class CompleteAllDailyTaskModel(DailyTaskRecord record, DailyTaskConfig config) : DailyTaskModel(record, config)
{
    [Inject]
    private DailyTasksController DailyTasksController { get; set; } = null!;

    /// <summary>
    /// Close marks the record before it sends the event, so the task just collected is included.
    /// </summary>
    [EventHandler(DailyTaskEvent.CLOSED)]
    private void OnTaskClosed() =>
        SetProgress(DailyTasksController.TaskModels.Count(task => task.Record is { IsDrawn: true, IsClosed: true }));
}
