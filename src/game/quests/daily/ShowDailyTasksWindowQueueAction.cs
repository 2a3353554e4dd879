using Core.ActionQueue;
using Game.DailyTasks.Analytics;
using Game.UI;

namespace Game.DailyTasks.Controller;

/// <summary>Shows what is owed to the player, and then the list of the day.</summary>
public sealed class ShowDailyTasksWindowQueueAction(DailyTasksController controller, CancellationToken end) : QueueAction
{
    public override bool Valid => controller.IsWindowDue;

    [Inject]
    private Attention Attention { get; set; } = null!;

    public override void Execute(Action terminate, Action complete)
    {
        base.Execute(terminate, complete);
        Show().SafeForget();
    }

    // However the windows end, the queue goes on.
    private async Flow Show()
    {
        try
        {
            var record = controller.DailyTasksRecord;
            var lastShown = record.DailyTasksWindowShown;
            if (record.UnTakenStreakRewards.Count > 0)
            {
                using var first = await Attention.Take(end);
                await controller.PresentRewards(DailyTasksTracker.AUTO_SOURCE);
            }

            // What was given has landed by then, and the player may have seen the list meanwhile.
            using var turn = await Attention.Take(end);
            if (record.DailyTasksWindowShown == lastShown)
            {
                await controller.ShowDailyTasksWindow(DailyTasksTracker.AUTO_SOURCE);
            }
        }
        finally
        {
            Complete();
        }
    }
}
