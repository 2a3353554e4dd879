using Game.DailyTasks.Analytics;
using Game.UI.Queue;

namespace Game.DailyTasks.Controller;

/// <summary>Shows what is owed to the player, and in its next turn the list of the day.</summary>
public sealed class ShowDailyTasksWindowQueueAction(DailyTasksController controller) : PatientQueueAction
{
    private DateTime? _lastShown;

    // What is owed may still be owed afterwards, and the player may have seen the list by then.
    public override bool Valid =>
        _lastShown is { } before ? controller.DailyTasksRecord.DailyTasksWindowShown == before : controller.IsWindowDue;

    protected override async Flow Show()
    {
        var record = controller.DailyTasksRecord;
        if (_lastShown is null && record.UnTakenStreakRewards.Count > 0)
        {
            var list = new ShowDailyTasksWindowQueueAction(controller) { _lastShown = record.DailyTasksWindowShown };
            await controller.PresentRewards(DailyTasksTracker.AUTO_SOURCE);
            controller.Enqueue(list);
        }
        else
        {
            await controller.ShowDailyTasksWindow(DailyTasksTracker.AUTO_SOURCE);
        }
    }
}
