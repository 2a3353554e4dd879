using Core.ActionQueue;
using Core.Common;
using Game.Scenario;

namespace Game.Tutorial.Utils;

/// <summary>Lets dialogs, windows and all else that comes in its turn wait for the end of a lesson.</summary>
public static class QueuePause
{
    /// <summary>What runs already goes on; all others wait until the result is disposed.</summary>
    public static IDisposable Pause(this IActionQueue queue)
    {
        var pause = new PauseAction();
        queue.Execute(TutorialQueueActionPriorities.TutorialQueueActionLaunch, pause, immediately: true);
        return new Disposable(pause.Complete);
    }

    private sealed class PauseAction : LessonQueueAction
    {
        public override bool Transient => true;

        public override bool Valid => !Disposed;
    }
}
