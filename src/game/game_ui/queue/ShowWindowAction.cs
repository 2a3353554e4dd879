using Core.ActionQueue;
using Core.UI.Components.Window;

namespace Game.UI.Queue;

/// <summary>Opens a window and lasts until it has closed.</summary>
public sealed class ShowWindowAction<T>(T model, float timeout, Func<bool>? checker, Flow? ready) : QueueAction
    where T : WindowModel
{
    public T Model { get; } = model;

    public float Timeout { get; } = timeout;

    /// <summary>Real seconds since the start of the game at which the window was asked for.</summary>
    public double EnqueueTime { get; } = Clock.Current.RealTime;

    public Func<bool>? Checker { get; } = checker;

    public override bool Transient => true;

    [Inject]
    private WindowManager WindowManager { get; set; } = null!;

    public override void Execute(Action terminate, Action complete)
    {
        base.Execute(terminate, complete);
        Start().SafeForget();
    }

    // However the window ends, the queue goes on.
    private async Flow Start()
    {
        try
        {
            if (ready is not null)
            {
                await ready;
            }

            if (!Disposed && (float)(Clock.Current.RealTime - EnqueueTime) <= Timeout && Checker?.Invoke() != false)
            {
                await WindowManager.Show(Model).HideCompletion;
            }
            else
            {
                // Whoever waits for the window must not wait for ever.
                Model.Destroy();
            }
        }
        catch (OperationCanceledException)
        {
            // The window was broken off.
        }
        finally
        {
            Complete();
        }
    }
}
