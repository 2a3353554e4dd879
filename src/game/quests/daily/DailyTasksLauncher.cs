using Core.GameState;
using Game.DailyTasks.Config;
using Game.DailyTasks.Controller;
using Game.Profile;
using Game.Profile.Events;

namespace Game.DailyTasks;

/// <summary>Gives the player daily tasks as soon as they have the level for them.</summary>
public sealed class DailyTasksLauncher(DailyTasksController controller, DailyTasksConfig config)
{
    [Inject]
    private PlayerController PlayerController { get; set; } = null!;

    [Inject]
    [EventHandler(LevelOfProfileEvent.LEVEL_UP)]
    [EventHandler(GameStateEvent.CHANGED)]
    public void Check()
    {
        if (!controller.IsStarted && PlayerController.PlayerRecord.Level >= config.LaunchLevel)
        {
            controller.Launch();
        }
    }
}
