using Core.UI.Components.Window;

namespace Game.UI.Queue;

/// <summary>Opens a window and lasts until it has closed.</summary>
public sealed class ShowWindowAction<T>(T model, float timeout, Func<bool>? checker) : PatientQueueAction
    where T : WindowModel
{
    public T Model { get; } = model;

    public float Timeout { get; } = timeout;

    /// <summary>Real seconds since the start of the game at which the window was asked for.</summary>
    public double EnqueueTime { get; } = Clock.Current.RealTime;

    public Func<bool>? Checker { get; } = checker;

    public override bool Transient => true;

    internal override object? Owner => Attention.Board;

    [Inject]
    private WindowManager WindowManager { get; set; } = null!;

    private bool IsWanted =>
        !Disposed && (float)(Clock.Current.RealTime - EnqueueTime) <= Timeout && Checker?.Invoke() != false;

    public override void Terminate()
    {
        Model.Destroy();
        base.Terminate();
    }

    protected override async Flow Show()
    {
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
}
