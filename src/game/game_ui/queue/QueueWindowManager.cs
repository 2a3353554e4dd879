using Core.ActionQueue;
using Core.UI.Components.Window;

namespace Game.UI.Queue;

/// <summary>Opens windows one at a time, when nothing more important is going on.</summary>
public sealed class QueueWindowManager
{
    // Seconds. A lesson needs some frames until its people talk.
    private const float Courtesy = 0.3f;

    [Inject]
    private IActionQueue ActionQueue { get; set; } = null!;

    [Inject]
    private Attention Attention { get; set; } = null!;

    [Inject]
    private WindowManager WindowManager { get; set; } = null!;

    [Inject]
    private EventDispatcher Dispatcher { get; set; } = null!;

    /// <summary>Opens a window when its turn comes.</summary>
    /// <param name="model">The window.</param>
    /// <param name="timeout">
    /// Seconds after which the player no longer expects it. The largest number is for windows that nobody expects: they wait until
    /// the player has seen everything else.
    /// </param>
    /// <param name="checker">Asked at its turn whether it should still open.</param>
    /// <param name="priority">The name under which the queue's config lists it.</param>
    public void Show<T>(T model, float timeout, Func<bool>? checker = null, string priority = ShowWindowActionPriorities.ShowWindowAction)
        where T : WindowModel
    {
        var action = new ShowWindowAction<T>(model, timeout, checker);
        if (timeout == float.MaxValue)
        {
            Enqueue(action, priority, immediately: true).SafeForget();
        }
        else if ((Attention.IsAwaited || WindowManager.HasActive) && checker?.Invoke() != false)
        {
            // Whoever has their turn in the queue may be waiting, too, and for as long as the player likes. So does a window that
            // lies open, and what the player taps over that is wanted at once.
            WindowManager.Show(model);
        }
        else
        {
            ActionQueue.Execute(priority, action, immediately: true);
            if (!action.Executed)
            {
                Dispatcher.Dispatch(new SignalEvent(WindowQueueEventSignal.DELAYED));
            }
        }
    }

    /// <summary>Lets something be shown that the player hasn't asked for, when both they and the queue are ready for it.</summary>
    /// <param name="action">What shows it.</param>
    /// <param name="priority">The name under which the queue's config lists it.</param>
    /// <param name="immediately">Whether it comes before all that waits for the same moment, such as lessons.</param>
    /// <param name="token">Ends the wait.</param>
    public async Flow Enqueue(PatientQueueAction action, string priority, bool immediately, CancellationToken token = default)
    {
        action.ComeBack = () => Enqueue(action, priority, immediately, token).SafeForget();
        await Attention.Wait(token, action.Owner);
        if (!immediately)
        {
            await Flow.Delay(Courtesy, token);
        }

        ActionQueue.Execute(priority, action, immediately);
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
