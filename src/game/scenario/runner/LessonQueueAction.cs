using Core.ActionQueue;
using Game.UI;
using Game.UI.Queue;

namespace Game.Scenario;

/// <summary>Lets the queue wait until the player has done something, and says so to whoever wants to open a window meanwhile.</summary>
public abstract class LessonQueueAction : QueueAction
{
    // Only places where the player can be taught have one.
    [Inject(Optional = true)]
    private UITutorialLocker? UITutorialLocker { get; set; }

    [EventHandler(WindowQueueEventSignal.DELAYED)]
    private void Explain() => UITutorialLocker?.ShowTutorialAlert();
}
