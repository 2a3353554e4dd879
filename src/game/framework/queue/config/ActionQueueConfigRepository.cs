/*
 * Passes on the two halves of the injected queue config, looked up at each access.
 */
namespace Core.ActionQueue;

public sealed class ActionQueueConfigRepository
{
    public ActionQueuePreferences Preferences => Config.Preferences;

    public ActionQueuePriorityConfig Priority => Config.Priority;

    [Inject]
    private ActionQueueConfig Config { get; set; } = null!;
}
