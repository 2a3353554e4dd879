/*
 * Keeps the picture, the timer and the state of a recipe's product in step with a
 * RecipeStateModel. Setting Model moves the subscriptions to the new model and refreshes at once;
 * later changes of the process or of completion lead to the same Refresh. LootboxTabStateDisplay
 * overrides only how the timer is switched on and off.
 */
using Core.Common;
using Core.UI.Components;
using Core.UI.StateView;

namespace Game.Crafting.UI;

/// <summary>Shows what a recipe yields, and how long that still takes.</summary>
public partial class RecipeStateDisplay : Component
{
    public const string STATE_NORMAL = "Normal";
    public const string STATE_COMPLETED = "Completed";
    public const string STATE_LOCKED = "Locked";

    private RecipeStateModel? _model;

    public RecipeStateModel? Model
    {
        get => _model;
        set => SetModel(value);
    }

    public Timer Timer { get; internal set; } = null!;

    internal ItemPackView ItemPackView { get; set; } = null!;

    /// <summary>Whether the timer stays when there is nothing to wait for.</summary>
    internal bool AllowIdleTimer { get; set; }

    internal StateViewContainer? StateViewContainer { get; set; }

    public virtual void SetTimerActive(bool active) => Timer.SceneObject.SetActive(active);

    public void SetIdleTimer(long seconds)
    {
        SetTimerActive(true);
        Timer.SetIdle(seconds, Time.WidgetFormat);
    }

    /// <summary>
    /// Setting null drops the subscriptions without a refresh, so no element is touched while the
    /// component goes away.
    /// </summary>
    protected override void OnDestroy() => Model = null;

    private void SetModel(RecipeStateModel? model)
    {
        _model?.ProcessItemChange -= Refresh;
        _model?.CompletedChange -= Refresh;
        _model = model;
        if (model is not null)
        {
            model.ProcessItemChange += Refresh;
            model.CompletedChange += Refresh;
            // The events tell only of later changes, so the present state has to be drawn here.
            Refresh();
        }
    }

    private void Refresh()
    {
        var model = _model!;
        ItemPackView.Pack = model.Pack;
        if (model.ProcessItem is { } process)
        {
            SetTimerActive(true);
            // The timer gets a function instead of a number, so it can ask the process for the
            // time left again and again.
            Timer.Countdown(() => process.Remaining, Time.WidgetFormat);
        }
        else if (AllowIdleTimer)
        {
            SetIdleTimer(0);
        }
        else
        {
            Timer.Reset();
            SetTimerActive(false);
        }

        // The order decides: a recipe that is both locked and completed shows the padlock.
        StateViewContainer?.State = model switch
        {
            { IsLocked: true } => STATE_LOCKED,
            { IsCompleted: true } => STATE_COMPLETED,
            _ => STATE_NORMAL,
        };
    }
}

/// <summary>Says the name of what it yields while there is no time to show.</summary>
public sealed class LootboxTabStateDisplay : RecipeStateDisplay
{
    internal SceneObject NameLabel { get; set; } = null!;

    public override void SetTimerActive(bool active)
    {
        base.SetTimerActive(active);
        // The name and the timer take turns, so exactly one of them is switched on after each
        // call.
        NameLabel.SetActive(!active);
    }
}
