/*
 * Works out one of three view states from the controller and gives it to the state container,
 * which shows the parts of the button that Build tied to that state. Refresh does this on
 * injection and again on the start, stop, task and game state events. Build has to come first,
 * because Refresh writes to the fields that Build fills.
 */
using Core.GameState;
using Core.UI.Components;
using Core.UI.ModuleInjection;
using Core.UI.StateView;
using Engine.Assets;
using Engine.Motion;
using Engine.Ui;
using Game.DailyTasks.Analytics;
using Game.DailyTasks.Controller;
using Game.DailyTasks.Events;
using Game.Look;
using Game.Merge;
using Game.Meta;
using Game.UI;

namespace Game.DailyTasks.UI;

/// <summary>Opens the list of the day, and tells when there is something to collect. Islands have it once the player knows it.</summary>
[Template(Address)]
public sealed class DailyTaskHudButton : UIModule
{
    public const string Address = "Assets/GameAssets/UI/HUD/DailyTasksButton";
    public const string ANCHOR = "DailyTaskHUD";
    public const string INACTIVE = "Inactive";
    public const string ACTIVE = "Active";
    public const string ACTIVE_NOTIFICATION = "ActiveNotification";

    private const float DotSize = 30 * Sizes.Unit;

    private StateViewContainer _stateViewContainer = null!;
    private Transform _notificationDot = null!;

    [Inject]
    private DailyTasksController DailyTasksController { get; set; } = null!;

    [Inject]
    private IMergeContext Context { get; set; } = null!;

    [Inject]
    private UITutorialLocker UITutorialLocker { get; set; } = null!;

    /// <summary>
    /// IsStarted is asked first, so the record isn't read while daily tasks are stopped. At home
    /// that is enough; elsewhere the list must be known too.
    /// </summary>
    private bool IsThere => DailyTasksController.IsStarted
        && (Context.Config is HomeLocationConfig || DailyTasksController.DailyTasksRecord.IsListKnown);

    [Inject]
    [EventHandler(DailyTasksEvent.STARTED)]
    [EventHandler(DailyTasksEvent.STOPPED)]
    [EventHandler(DailyTaskEvent.UPDATED)]
    [EventHandler(GameStateEvent.CHANGED)]
    private void Refresh()
    {
        var state = !IsThere ? INACTIVE : DailyTasksController.TaskModels.Any(task => task.IsReady) ? ACTIVE_NOTIFICATION : ACTIVE;
        // Compares with the old state, so it must stand before the assignment below. When a second
        // task gets ready the state is already ACTIVE_NOTIFICATION, and the dot doesn't pop up
        // again.
        if (state == ACTIVE_NOTIFICATION && _stateViewContainer.State != state)
        {
            _notificationDot.LocalScale = new(0);
            _notificationDot.ScaleTo(1, 0.5f).With(Ease.OutBack);
        }

        _stateViewContainer.State = state;
    }

    private static SceneObject Build()
    {
        // These names must cover what Refresh assigns and what the ShownIn calls below refer to.
        var place = Ui.New("DailyTasks").Size(Sizes.RoundButton, Sizes.RoundButton).States(INACTIVE, ACTIVE, ACTIVE_NOTIFICATION);
        var view = place.Add<DailyTaskHudButton>();
        view._stateViewContainer = place.Get<StateViewContainer>();
        var button = place.Child("Button").ShownIn(ACTIVE, ACTIVE_NOTIFICATION)
            .RoundButton(Paint.Blue, "ui/icon_daily", view.OnButtonClick);
        button.Add<Anchor>().SetId(ANCHOR);
        var dot = button.Child("Dot").Anchor(0.86f, 0.86f).Size(DotSize, DotSize).Icon("ui/round_red").Untouchable().ShownIn(ACTIVE_NOTIFICATION);
        dot.Child("Mark").Fill(bottom: DotSize * 0.1f).Number(Sizes.Count, Paint.Red.Rim()).Caption("!");
        view._notificationDot = dot.Element.Transform;
        return place;
    }

    private void OnButtonClick()
    {
        // Check returns true while the tap must be ignored.
        if (!UITutorialLocker.Check())
        {
            DailyTasksController.ShowDailyTasksWindow(DailyTasksTracker.DAILY_TASK_WIDGET).SafeForget();
        }
    }
}
