using Core.ActionQueue;
using Game.UI;
using Game.UI.Queue;

namespace Game.Scenario;

/// <summary>Lets the queue wait until the player has done something, and says so to whoever wants to open a window meanwhile.</summary>
public abstract class LessonQueueAction : QueueAction
{
    [Inject]
    private UITutorialLocker UITutorialLocker { get; set; } = null!;

    [EventHandler(WindowQueueEventSignal.DELAYED)]
    private void Explain() => UITutorialLocker.ShowTutorialAlert();
}
