using Core.ActionQueue;
using Core.UI.Components.Window;

namespace Game.UI.Queue;

/// <summary>Opens a window and lasts until it has closed.</summary>
public sealed class ShowWindowAction<T>(T model, float timeout, Func<bool>? checker) : QueueAction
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

    [Inject]
    private Attention Attention { get; set; } = null!;

    private bool IsWanted =>
        !Disposed && (float)(Clock.Current.RealTime - EnqueueTime) <= Timeout && Checker?.Invoke() != false;

    public override void Execute(Action terminate, Action complete)
    {
        base.Execute(terminate, complete);
        Start().SafeForget();
    }

    public override void Terminate()
    {
        Model.Destroy();
        base.Terminate();
    }

    // It may be its turn already, and nobody else is to come first.
    private async Flow<IDisposable> TakeAttention() =>
        Attention.IsFree ? Attention.Hold(isLasting: true) : await Attention.Take(Model.CancellationToken);

    // However the window ends, the queue goes on.
    private async Flow Start()
    {
        try
        {
            using var turn = Timeout == float.MaxValue && IsWanted ? await TakeAttention() : null;
            if (IsWanted)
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
