/*
 * Runs the card of the chosen recipe, from start through speed-up to collection. Setting Model
 * subscribes to its StatusChange, and Refresh turns each status into a state of the card and of
 * the button. While a process exists, Update keeps the price current and chooses between the paid
 * and the free button. The end of the countdown and a tap on the free button are passed on as
 * events, so the owner decides what follows.
 */
using Core.Items;
using Core.UI.Components;
using Core.UI.StateView;
using Engine.Ui;
using Game.Processes;
using Game.Processes.Speedup;

namespace Game.Crafting.UI;

/// <summary>Shows the product of the chosen recipe, and the button that makes it, finishes it or takes it.</summary>
public sealed partial class SelectedRecipeDisplay : Component, IUpdate
{
    public const string STATE_START = "Start";
    public const string STATE_COLLECT = "Collect";
    public const string STATE_SPEED_UP = "SpeedUp";

    private RecipeStateDisplay _recipeStateDisplay = null!;
    private StateViewContainer _stateViewContainer = null!;
    private SceneObject _freeButton = null!;
    private Anchor _anchor = null!;
    private SelectedRecipeModel? _model;
    /// <summary>
    /// The cost last written to the button, or -1 when none has been written for this model.
    /// </summary>
    private int _speedUpCost;

    /// <summary>The countdown that it shows has ended.</summary>
    public event Action? TimeIsOut;

    public event Action? FreeSpeedUp;

    public SelectedRecipeModel? Model
    {
        get => _model;
        set => SetModel(value);
    }

    public UniversalButton Button { get; private set; } = null!;

    /// <summary>Where a product begins its flight to the player.</summary>
    public static string GetAnchorId(ItemReference product) => $"product_{product.Guid}";

    /// <summary>There is one button or the other.</summary>
    public void SetActiveFreeButton(bool active)
    {
        _freeButton.SetActive(active);
        Button.SceneObject.SetActive(!active);
    }

    void IUpdate.Update()
    {
        if (_model?.State.ProcessItem is { } process)
        {
            ShowCost(process);
            // Little time left is not enough: the free button also needs the SpeedUp state, or it
            // would cover the button for starting or taking.
            SetActiveFreeButton(IsFree(process) && _stateViewContainer.State == STATE_SPEED_UP);
        }
    }

    protected override void OnDestroy()
    {
        _recipeStateDisplay.Timer.TimerComplete -= OnTimerComplete;
        Model = null;
    }

    /// <summary>
    /// The comparison is strict: with an interval of 300 seconds, 299 left is free and 300 is not.
    /// ForceFreeButton makes it free at any time.
    /// </summary>
    private bool IsFree(IProcessItem process) =>
        _model!.ForceFreeButton || _model.SpeedUpSettings.FreeSpeedupInterval.TotalSeconds > process.Remaining;

    private void SetModel(SelectedRecipeModel? model)
    {
        _model?.StatusChange -= Refresh;
        // No cost is known for the new model yet, so even a first cost of 0 counts as a change and
        // is written.
        _speedUpCost = -1;
        _model = model;
        if (model is not null)
        {
            model.StatusChange += Refresh;
            // The anchor's id follows the product, so that GetAnchorId finds the right place for
            // the recipe shown.
            _anchor.SetId(GetAnchorId(model.Recipe.Product.Reference));
            SetActiveFreeButton(false);
            Refresh();
        }
    }

    private void Refresh()
    {
        // The former state is read before it is overwritten, for the comparison below.
        var (model, before) = (_model!, _stateViewContainer.State);
        _recipeStateDisplay.Model = model.State;
        (_stateViewContainer.State, Button.State) = model.Status switch
        {
            SelectedRecipeStatus.Available => (STATE_START, UniversalButtonState.Normal),
            SelectedRecipeStatus.InProgress => (STATE_SPEED_UP, UniversalButtonState.Purchase),
            SelectedRecipeStatus.ReadyToCollect => (STATE_COLLECT, UniversalButtonState.Normal),
            _ => (STATE_START, UniversalButtonState.Disabled),
        };
        // Another state can put another button under the pointer, so the pointer events are
        // renewed, but only when the state has really changed.
        if (_stateViewContainer.State != before)
        {
            PointerEvents.Current.Renew(Button.Transform);
        }

        if (model.Status is SelectedRecipeStatus.Available or SelectedRecipeStatus.Disabled)
        {
            // This must come after the display got its state, because its own refresh sets the
            // idle timer to 0 when no process runs. Here the recipe's full duration replaces that.
            _recipeStateDisplay.SetIdleTimer(model.Recipe.Duration);
        }
    }

    private void ShowCost(IProcessItem process)
    {
        var cost = SpeedupCalculator.CalculateCost(_model!.SpeedUpSettings.SpeedUpCost, process.Remaining);
        // Update comes here again and again, so the label is written only when the price differs.
        if (cost != _speedUpCost)
        {
            _speedUpCost = cost;
            Button.Cost = cost;
        }
    }

    private void OnTimerComplete(Timer timer) => TimeIsOut?.Invoke();

    private void OnFreeSpeedup() => FreeSpeedUp?.Invoke();
}
