using Core.Common;
using Game.Common;
using Game.DailyTasks.Analytics;
using Game.DailyTasks.Config;
using Game.DailyTasks.Controller;
using Game.DailyTasks.DailyTasks;
using Game.DailyTasks.UI;

namespace Game.DailyTasks;

/// <summary>Daily tasks are there in every place, and ask its merge board; what the player has done is saved.</summary>
public sealed class DailyTasksInstaller : Installer
{
    public override void Install()
    {
        Container.AddConfig<DailyTasksConfig>("Meta/Configs/DailyTasksConfig");
        Container.Add<DailyTasksLauncher>().Eager();
        Container.Add<DailyTasksTracker>().Eager();
        Container.Add<DailyTasksController>().Eager();
        Container.Add<DailyTaskModelFactory>();
        Container.AddInstance(new HudWidget(DailyTaskHudButton.Address, HudWidget.BUTTONS, order: 20));
    }
}
