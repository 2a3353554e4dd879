/*
 * Offers to end a running process, for coins or, near its end, for nothing, and tells the opener
 * through the model's Result how it went. Price and buttons follow the remaining time in every
 * frame, while ProcessSpeedup does the paying, finishing and logging. The window listens for the
 * end of the process from ShowCompletion until HideInitiation, and hides when it comes.
 */
using Core.Common;
using Core.UI.Components.Window;
using Engine.Text;
using Game.UI;

namespace Game.Processes.Speedup.UI;

/// <summary>How a visit to the <see cref="AccelerationPopup"/> ended.</summary>
public enum AccelerationResult
{
    Cancel = 0,
    Success = 1,

    /// <summary>There were too few coins.</summary>
    Bank = 2,
}

/// <param name="processItem">What could be over sooner.</param>
/// <param name="baseCost">Its price, before the time left is reckoned in.</param>
/// <param name="baseTime">Seconds that it takes in all.</param>
public sealed class AccelerationPopupModel(IProcessItem processItem, int baseCost, long baseTime) : WindowModel(Address)
{
    public const string Address = "Assets/GameAssets/UI/Processes/AccelerationPopup";

    public FlowSource<AccelerationResult> Result { get; } = new();

    public IProcessItem ProcessItem { get; } = processItem;

    public int BaseCost { get; } = baseCost;

    public long BaseTime { get; } = baseTime;
}

/// <summary>Asks the player whether a process should be over at once.</summary>
public sealed partial class AccelerationPopup : Window<AccelerationPopupModel>, IUpdate
{
    private Label _cost = null!;
    private Timer _timer = null!;
    private SceneObject _speedUpButton = null!;
    private SceneObject _freeButton = null!;
    /// <summary>
    /// Starts below the lowest price, which is 1, so the first ShowCost writes the label; later
    /// only a new price does.
    /// </summary>
    private int _shownCost;

    [Inject]
    private ProcessSpeedup ProcessSpeedup { get; set; } = null!;

    [Inject]
    private UITutorialLocker UITutorialLocker { get; set; } = null!;

    private IProcessItem Process => Model.ProcessItem;

    void IUpdate.Update()
    {
        if (Model is not null)
        {
            ShowCost();
            UpdateButtons();
        }
    }

    protected override async Flow ShowInitiation()
    {
        await base.ShowInitiation();
        ShowCost();
        UpdateButtons();
        _timer.Countdown(Process.Remaining, Time.WidgetFormat);
    }

    protected override async Flow ShowCompletion()
    {
        Process.TimedOut += OnProcessTimedOut;
        await base.ShowCompletion();
    }

    protected override async Flow HideInitiation()
    {
        // Unsubscribed before the hiding is awaited, so a process that ends meanwhile doesn't call
        // Hide again.
        Process.TimedOut -= OnProcessTimedOut;
        // A fallback for whoever awaits Result: without it, closing by the cross or the veil would
        // leave them waiting.
        Model.Result.TrySetResult(AccelerationResult.Cancel);
        await base.HideInitiation();
    }

    protected override void OnCloseClick()
    {
        if (!UITutorialLocker.Check())
        {
            ProcessSpeedup.Cancel(Process, Model.BaseCost, Model.BaseTime);
            base.OnCloseClick();
        }
    }

    protected override void OnVeilClick()
    {
        if (!UITutorialLocker.Check())
        {
            base.OnVeilClick();
        }
    }

    /// <summary>
    /// After a payment the window isn't hidden here but in OnProcessTimedOut. With too few coins
    /// Pay has already asked for the shop, so the popup makes way.
    /// </summary>
    private void OnSpeedUpClick()
    {
        if (ProcessSpeedup.Pay(Process, Model.BaseCost, Model.BaseTime))
        {
            Model.Result.TrySetResult(AccelerationResult.Success);
        }
        else
        {
            Model.Result.TrySetResult(AccelerationResult.Bank);
            Hide().SafeForget();
        }
    }

    private void OnFreeClick() => ProcessSpeedup.FinishFree(Process, Model.BaseCost, Model.BaseTime);

    private void OnProcessTimedOut(IProcessItem process) => Hide().SafeForget();

    private void ShowCost()
    {
        // With a base cost of 10, 240 seconds are 4 minutes and cost 20 coins, and 180 seconds
        // cost 17 (17.32 cut down).
        var cost = SpeedupCalculator.CalculateCost(Model.BaseCost, Process.Remaining);
        if (cost != _shownCost)
        {
            _shownCost = cost;
            _cost.Text = $"{cost}";
        }
    }

    private void UpdateButtons()
    {
        // At 30 seconds left it's free, at 31 it still costs. Zero counts as free here, unlike in
        // ProcessSpeedup.IsFree.
        var isFree = Process.Remaining <= ProcessSpeedup.FreeSeconds;
        _speedUpButton.SetActive(!isFree);
        _freeButton.SetActive(isFree);
    }
}
