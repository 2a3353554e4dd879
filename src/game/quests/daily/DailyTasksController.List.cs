using Game.DailyTasks.DailyTasks;
using Game.DailyTasks.Events;
using Game.DailyTasks.Records;

namespace Game.DailyTasks.Controller;

/// <summary>How a new list comes about.</summary>
public sealed partial class DailyTasksController
{
    public void ClearTasks()
    {
        EndTasks();
        DailyTasksRecord.RemoveTasks(static _ => true);
    }

    /// <summary>Draws as many different tasks as there are to be, and below them the one for all of them.</summary>
    public void RegenerateTasks()
    {
        ClearTasks();
        while (_taskModels.Count < Config.TasksAmount && _tasksGenerator!.Get() is { } task)
        {
            AddTask(task);
        }

        var all = Config.GetConfig(DailyTaskType.CompleteAllTasks);
        AddTask(new DailyTaskRecord(all.DailyTaskType, all.Reward, total: _taskModels.Count));
    }

    /// <summary>Adds a task at the end of the list.</summary>
    public DailyTaskModel AddTask(DailyTaskRecord record)
    {
        var task = TaskModelFactory.Create(record);
        DailyTasksRecord.AddTask(record);
        _taskModels.Add(task);
        DailyTasksTracker.TrackTaskInitialize(task);
        Dispatcher.Dispatch(new DailyTaskEvent(DailyTaskEvent.UPDATED, task));
        return task;
    }
}
