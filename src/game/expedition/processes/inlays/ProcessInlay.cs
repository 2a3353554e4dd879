/*
 * Ties a widget to one process and one object on the map. Showing it sets the buttons, attaches it
 * to the world and starts the countdown; after that the buttons are checked in each frame. It
 * hides when the process reports its end or the object is destroyed. Subclasses decide what the
 * clicks do, and can use the helpers at the end for paid or free speedups.
 */
using Core.Common;
using Core.UI;
using Core.UI.Components.Window;
using Game.Expedition.Entities;
using Game.Expedition.WorldAttachSystem;
using Game.Processes.Speedup;
using Game.Processes.Speedup.UI;
using Game.UI;
using Game.UI.Queue;

namespace Game.Processes;

/// <summary>Hangs over an object, whatever goes on there.</summary>
public interface IProcessInlay
{
    /// <summary>The object's number on the map.</summary>
    int InstanceId { get; }
}

/// <summary>Hangs over an object, counts down what goes on there and offers to finish it. It goes with its process.</summary>
public abstract class ProcessInlay<TModel> : UIComponent<TModel>, IProcessInlay, IEventListener, IUpdate
    where TModel : ProcessInlayModel
{
    private const float PopupTimeout = 1;

    public virtual bool IsListenerActive { get; private set; }

    public virtual bool IsListenerKilled => IsDestroyed;

    int IProcessInlay.InstanceId => Model.InstanceId;

    /// <summary>What the template draws.</summary>
    internal ProcessInlayParts Parts { get; set; } = null!;

    /// <summary>
    /// Also false when the template has no free button.
    /// </summary>
    protected bool IsFreeButtonActive => Parts.FreeButton is { IsActive: true };

    [Inject]
    protected ProcessSpeedup ProcessSpeedup { get; private set; } = null!;

    [Inject]
    protected UITutorialLocker UITutorialLocker { get; private set; } = null!;

    [Inject]
    private IWorldAttachSystem WorldAttachSystem { get; set; } = null!;

    [Inject]
    private WindowManager WindowManager { get; set; } = null!;

    [Inject]
    private QueueWindowManager QueueWindowManager { get; set; } = null!;

    void IUpdate.Update()
    {
        // Frames before showing and after hiding has begun are skipped.
        if (IsListenerActive)
        {
            UpdateEachFrame();
        }
    }

    public abstract void OnSpeedUpClick();

    public abstract void OnFreeClick();

    protected override async Flow ShowInitiation()
    {
        IsListenerActive = true;
        UpdateButtons();
        Parts.AttachTarget.SetPivot(Model.Pivot);
        WorldAttachSystem.AddTarget(Parts.AttachTarget);
        InitTimer();
        await base.ShowInitiation();
    }

    protected override async Flow HideInitiation()
    {
        IsListenerActive = false;
        // The process can report its end twice, once when it expires and once when it is removed;
        // letting go here keeps the second from hiding the inlay again.
        Model.ProcessItem.TimedOut -= OnProcessTimedOut;
        await base.HideInitiation();
    }

    protected override async Flow HideCompletion()
    {
        // Detached only in this later step, so the target stays registered while HideInitiation
        // runs.
        WorldAttachSystem.RemoveTarget(Parts.AttachTarget);
        await base.HideCompletion();
    }

    /// <summary>
    /// Covers being disabled without a regular hide, and there may be no model yet. Removing a
    /// handler that is already gone does nothing.
    /// </summary>
    protected override void OnDisable() => Model?.ProcessItem.TimedOut -= OnProcessTimedOut;

    protected virtual void InitTimer()
    {
        var process = Model.ProcessItem;
        // Removing first keeps a single subscription if the timer is set up more than once.
        process.TimedOut -= OnProcessTimedOut;
        process.TimedOut += OnProcessTimedOut;
        // The remaining time is read through the process at each call, so a renewed or shortened
        // end shows up without a new countdown.
        Parts.Timer.Countdown(() => process.Remaining, Time.WidgetFormat);
    }

    protected virtual void OnProcessTimedOut(IProcessItem process) => Hide().SafeForget();

    /// <summary>
    /// Time left shrinks without any event, so whether finishing is free has to be asked again and
    /// again.
    /// </summary>
    protected virtual void UpdateEachFrame() => UpdateButtons();

    /// <summary>Offers the last seconds for nothing.</summary>
    protected virtual void UpdateButtons() =>
        Parts.FreeButton?.SetActive(Model.ShowFreeButton && ProcessSpeedup.IsFree(Model.ProcessItem));

    [EventHandler(EntityEvent.DESTROYED)]
    private void OnEntityDestroyed(IEntity entity)
    {
        // The event tells of any destroyed entity, so others are sorted out by their number.
        if (entity.InstanceId == Model.InstanceId)
        {
            Hide().SafeForget();
        }
    }

    protected void OpenAccelerationPopup(int baseCost, long duration)
    {
        var popup = new AccelerationPopupModel(Model.ProcessItem, baseCost, duration);
        // While the tutorial locks the UI the popup bypasses the queue and is shown directly.
        if (UITutorialLocker.Locked)
        {
            WindowManager.Show(popup);
        }
        else
        {
            QueueWindowManager.Show(popup, PopupTimeout);
        }
    }

    protected void SpeedupFree(int baseCost, long duration) => ProcessSpeedup.FinishFree(Model.ProcessItem, baseCost, duration);
}
