using Core.Items;
using Core.PlayerProfile;
using Game.DailyTasks;
using Game.DailyTasks.Controller;
using Game.DailyTasks.DailyTasks;
using Game.DailyTasks.Records;
using Game.Profile;

/// <summary>A home for somebody who has daily tasks.</summary>
public abstract class DailyTasksFixture : MapFixture
{
    protected const int Hour = 3600;
    protected const int Day = 24 * Hour;

    /// <param name="config">What daily tasks ask for, as JSON; the game's own, if nothing is given.</param>
    protected DailyTasksFixture(string? config = null)
    {
        if (config is not null)
        {
            Write("Meta/Configs/DailyTasksConfig", config);
        }

        Enter(
            "wwwwww",
            "wssssw",
            "wsdZsw",
            "wssssw",
            "wwwwww");
        Get<IProfileManager>().Get<PlayerRecord>().Level = 6;
        GoHome();
    }

    protected static DailyTasksController Controller => Get<DailyTasksController>();

    protected static DailyTasksRecord Saved => Controller.DailyTasksRecord;

    protected static IReadOnlyList<DailyTaskModel> Tasks => Controller.TaskModels;

    protected static int Amount(string item) => Get<ItemManager>().Get<ConsumablePack>(ConsumablePack.Parse($"0 {item}").Reference).Amount;

    /// <summary>Puts these tasks on the list, each for 7 coins, and one for all of them, for 9.</summary>
    protected static void SetTasks(params (DailyTaskType Type, int Current, int Total)[] tasks)
    {
        Controller.ClearTasks();
        foreach (var (type, current, total) in tasks)
        {
            Controller.AddTask(new DailyTaskRecord(type, ConsumablePack.Parse("7 Coin"), total, current));
        }

        Controller.AddTask(new DailyTaskRecord(DailyTaskType.CompleteAllTasks, ConsumablePack.Parse("9 Coin"), tasks.Length));
    }

    protected void OpenList()
    {
        Host.Tap("DailyTasks/Button");
        Host.Seconds(1);
        Assert.NotNull(Host.TryFind("DailyTasksView"));
    }

    protected void CloseList()
    {
        Host.Tap("DailyTasksView/Body/Close");
        Host.Seconds(0.5);
    }
}
