using Core.ActionQueue;

namespace Game.Tutorial;

/// <summary>Lets a script begin in its turn behind other work of the queue.</summary>
public sealed class TutorialQueueAction(Action action) : QueueAction
{
    public override void Execute(Action terminate, Action complete)
    {
        base.Execute(terminate, complete);
        action();
        Complete();
    }
}
