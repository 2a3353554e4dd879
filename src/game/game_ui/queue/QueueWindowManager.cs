using Core.ActionQueue;
using Core.UI.Components.Window;

namespace Game.UI.Queue;

/// <summary>Opens windows one at a time, when nothing more important is going on.</summary>
public sealed class QueueWindowManager
{
    [Inject]
    private IActionQueue ActionQueue { get; set; } = null!;

    [Inject]
    private EventDispatcher Dispatcher { get; set; } = null!;

    /// <summary>Opens a window when its turn comes.</summary>
    /// <param name="model">The window.</param>
    /// <param name="timeout">Seconds after which the player no longer expects it.</param>
    /// <param name="checker">Asked at its turn whether it should still open.</param>
    /// <param name="ready">What the player should see to its end first. It has its turn already, so nothing else comes between.</param>
    public void Show<T>(T model, float timeout, Func<bool>? checker = null, Flow? ready = null)
        where T : WindowModel
    {
        var action = new ShowWindowAction<T>(model, timeout, checker, ready);
        ActionQueue.Execute(ShowWindowActionPriorities.ShowWindowAction, action, immediately: true);
        if (!action.Executed && timeout < float.MaxValue)
        {
            Dispatcher.Dispatch(new SignalEvent(WindowQueueEventSignal.DELAYED));
        }
    }
}

public static class WindowQueueEventSignal
{
    /// <summary>The player expects a window now, but something else has its turn.</summary>
    public const string DELAYED = "WindowQueueEventSignal.DELAYED";
}

[ActionPriority]
public static class ShowWindowActionPriorities
{
    public const string ShowWindowAction = "ShowWindowAction";
}
