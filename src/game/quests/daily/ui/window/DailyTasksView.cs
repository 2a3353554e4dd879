/*
 * Fills the window from its model and plays the changes that happen while it is open. Initialize
 * spawns the days of the streak, ShowInitiation the tasks and the countdown, and HideCompletion
 * undoes the latter. Through Model.AnimationsControl others can call the two streak animations,
 * which block input and end quietly when the window closes. A closed task arrives as an event
 * instead and moves its row. ShowDay, StateAt and ShareOf turn a day's index into pictures and
 * places, so the days must be spawned before them.
 */
using Core.Common;
using Core.Common.Components;
using Core.Localization;
using Core.UI.Components;
using Core.UI.Components.Widget;
using Core.UI.Components.Window;
using Engine.Motion;
using Engine.Ui;
using Game.DailyTasks.Analytics;
using Game.DailyTasks.Config;
using Game.DailyTasks.DailyTasks;
using Game.DailyTasks.Events;
using Game.Look;
using Game.Rewards;
using State = Game.DailyTasks.UI.DailyTaskStreakListItemState;

namespace Game.DailyTasks.UI;

/// <summary>The list of the day, and how far the player's streak has come. It closes when the day ends.</summary>
public sealed partial class DailyTasksView : Window<DailyTasksViewModel>, IDailyTaskViewAnimationsControl, IWidgetVisibilityController
{
    // Seconds between two moves of the mark.
    private const float Moment = 1;

    private const float TimeToGrow = 0.2f;

    private ListView _tasksListView = null!;
    private ListView _streakPointsContainerListView = null!;
    private LocalizationModule _day = null!;
    private ProgressBar _belt = null!;
    private Timer _timer = null!;
    private StreakBox _streakRewardBox = null!;
    private ScrollView _scroll = null!;

    /// <summary>
    /// Index of the last day, which has its own set of states: 6 for a streak of seven days.
    /// </summary>
    private int LastStreak => Model.Streaks.Count - 1;

    [Inject]
    private WindowManager WindowManager { get; set; } = null!;

    [Inject]
    private DailyTasksTracker DailyTasksTracker { get; set; } = null!;

    // Rewards fly to the counters above the window.
    public WidgetState GetWidgetVisibility(string guid) => WidgetState.Full;

    public async Flow ShowStreakBoxAnimation(int streakIndex)
    {
        // Released when the method ends, also after a cancellation or an error.
        using var block = EventSystemContainer.Block(this);
        var (point, box, isLast) = (PointAt(streakIndex), _streakRewardBox.Transform, streakIndex == LastStreak);
        // Empties the point first, or the day would be seen twice, in its place and as the box.
        point.GiveWay(isLast);
        box.Position = point.Transform.Position;

        // That of the last day has stood there all the time.
        box.LocalScale = new(isLast ? 1 : 0.4f);
        box.SceneObject.SetActive(true);
        _streakRewardBox.ShowClosed(isLast);
        await UntilClosed(async token =>
        {
            await box.ScaleTo(1, TimeToGrow).With(Ease.OutBack).ToFlow(token);
            await _streakRewardBox.Open(isLast, token);
        });
    }

    public async Flow ShowStreakChangeAnimation(int streakIndex)
    {
        using var block = EventSystemContainer.Block(this);
        // After the last day the streak begins again: with seven days, 0 comes from 6, and 3 comes
        // from 2.
        var from = streakIndex == 0 ? LastStreak : streakIndex - 1;
        // The window opened on the new day already, so it is set back to the day before for the
        // mark to have a way to go.
        ShowDay(from);
        await UntilClosed(async token =>
        {
            await Flow.Delay(Moment, token);
            PointAt(from).SetState(Passed(from), withAnimation: true);
            // When the streak starts again the bar runs back from 1 to 0. Cancelling throws here,
            // so the lines below don't touch a closing window.
            await Tween.Property(_belt, static belt => belt.Value, static (belt, value) => belt.Value = value, ShareOf(streakIndex), Moment)
                .With(Ease.InOutSine).ToFlow(token, TweenCancelBehaviour.KillAndCancelAwait);
            // Sets all the days, not just two: on a new start, those passed in the last round must
            // look open again. The call below repeats the state of the new day only to add the
            // effect.
            ShowDay(streakIndex);
            PointAt(streakIndex).SetState(StateAt(streakIndex, streakIndex), withAnimation: true);
        });
    }

    protected override Flow Initialize()
    {
        // Set before the days are spawned, so a caller must wait for the window to be ready before
        // it plays anything.
        Model.AnimationsControl = this;
        return SpawnStreakPoints();
    }

    protected override async Flow ShowInitiation()
    {
        await base.ShowInitiation();
        foreach (var task in Model.DailyTasks)
        {
            // Lets the tasks know where the window was opened from; HideCompletion clears it.
            task.PopupSource = Model.Source;
        }

        // False sorts before true: first tasks ready to collect, then unfinished ones, then closed
        // ones. Within each group the task for all, which isn't drawn, comes last. Ties keep the
        // order of the model.
        await _tasksListView.Spawn<DailyTaskModel, DailyTaskListItemView>([.. Model.DailyTasks
            .OrderBy(task => task.Record.IsClosed)
            .ThenBy(task => !task.Record.IsComplete)
            .ThenBy(task => !task.Record.IsDrawn)]);
        // The top of the list, where the rewards to collect are. It has to follow the spawning,
        // which gives the list its height.
        _scroll.NormalizedPosition = new(0, 1);
        var end = Model.StreakEndDate;
        // The time left is worked out from the clock at each call, not counted down from a start
        // value. 90061 seconds read 25:01, and the last minute reads 00:00.
        _timer.Countdown(() => (long)(end - TimeMachine.Now).TotalSeconds, FormatTime);
        DailyTasksTracker.TrackTaskPopupOpen(Model.Source);
    }

    protected override Flow HideCompletion()
    {
        foreach (var task in Model.DailyTasks)
        {
            task.PopupSource = "";
        }

        // Stops the countdown, which would otherwise end on a hidden window and hide it again.
        _timer.Reset();
        _tasksListView.Clear();
        _streakRewardBox.SceneObject.SetActive(false);
        return base.HideCompletion();
    }

    /// <summary>Hours and minutes. The first day may last more than one.</summary>
    private static string FormatTime(long seconds) => $"{seconds / TimeMachine.HOUR_IN_S:00}:{seconds / TimeMachine.MINUTE_IN_S % 60:00}";

    private async Flow SpawnStreakPoints()
    {
        await _streakPointsContainerListView.Spawn<DailyTaskStreakRewardConfig, DailyTaskStreakListItemView>(Model.Streaks);
        var width = _streakPointsContainerListView.SceneObject.Rect.Size.X;
        foreach (var (index, point) in _streakPointsContainerListView.ActiveInstances().Index())
        {
            // Places are measured from the middle: with five days and a width of 760, day 1 has
            // the share 0.25 and stands at -190, and the ends stand at -380 and 380.
            point.SceneObject.Rect.AnchoredPosition = new((ShareOf(index) - 0.5f) * width, 0);
        }

        ShowDay(Model.StreakIndex);
        // ShowDay takes the current day for unfinished, so a finished one is corrected here. An
        // empty list counts as finished.
        if (Model.DailyTasks.All(task => task.Record.IsClosed))
        {
            PointAt(Model.StreakIndex).SetState(Passed(Model.StreakIndex));
        }
    }

    /// <summary>Shows the streak as it is on one of its days, as long as there is something left to do.</summary>
    private void ShowDay(int streak)
    {
        // Goes through StateAt for each day, which also restores a point that gave way to the box.
        for (var day = 0; day <= LastStreak; day++)
        {
            PointAt(day).SetState(StateAt(day, streak));
        }

        _belt.Value = ShareOf(streak);
        _day.UpdateKey(new LocalizationText("dailytasks.day", streak + 1, Model.Streaks.Count));
    }

    /// <summary>
    /// The instances stand in the order of Model.Streaks, so the day is the index; it must lie
    /// between 0 and LastStreak.
    /// </summary>
    private DailyTaskStreakListItemView PointAt(int day) => _streakPointsContainerListView.ActiveInstances<DailyTaskStreakListItemView>()[day];

    /// <summary>
    /// With seven days and the streak on 3, day 2 is Passed, day 3 Today, day 4 NotPassed and day 6
    /// FinalNotPassed.
    /// </summary>
    private State StateAt(int day, int streak) => day.CompareTo(streak) switch
    {
        < 0 => Passed(day),
        0 => day == LastStreak ? State.FinalToday : State.Today,
        _ => day == LastStreak ? State.FinalNotPassed : State.NotPassed,
    };

    /// <summary>
    /// Apart from StateAt, because the current day can be passed too, once its tasks are done.
    /// </summary>
    private State Passed(int day) => day == LastStreak ? State.FinalPassed : State.Passed;

    /// <summary>
    /// The first day is 0 and the last is 1; day 3 of seven is 3 / 6 = 0.5. A streak of one day
    /// would divide 0 by 0, and Max makes that 0 / 1.
    /// </summary>
    private float ShareOf(int streak) => (float)streak / Math.Max(1, LastStreak);

    [EventHandler(DailyTaskEvent.CLOSED)]
    private void ShowCompleteTaskAnimation(DailyTaskModel dailyTaskModel)
    {
        // The event can come while the window has no model, and then there are no rows to move.
        if (Model is null)
        {
            return;
        }

        var rows = _tasksListView.ActiveInstances<DailyTaskListItemView>();
        // Both rows must be there: the one that closed, and the task for all, which marks the
        // place to move to.
        if (rows.Find(row => row.Model == dailyTaskModel) is { } closed && rows.Find(row => !row.Model.Record.IsDrawn) is { } all)
        {
            Move(closed, all, Model.CancellationToken).SafeForget();
        }
    }

    /// <summary>What is collected lies below the task for all.</summary>
    private static async Flow Move(DailyTaskListItemView closed, DailyTaskListItemView all, CancellationToken token)
    {
        // The task for all keeps its place and just gets its stamp.
        if (closed == all)
        {
            await closed.PlayStateAnimation(token);
            return;
        }

        await closed.HideAnimation(token);

        // The rows go with the window.
        if (closed.IsAlive())
        {
            // Done while the row is folded, so nobody sees it jump. The index is read only now, as
            // other rows may have moved during the wait. From 1 to 4, the rows between move up,
            // the task for all to 3, and this one lands right below it.
            closed.Transform.SiblingIndex = all.Transform.SiblingIndex;
            await closed.ShowAnimation(token);
        }
    }

    private async Flow UntilClosed(Func<CancellationToken, Flow> show)
    {
        try
        {
            // Only cancellation is swallowed below; other errors reach the caller. Whoever awaits
            // the animation goes on as if it had ended.
            await show(Model.CancellationToken);
        }
        catch (OperationCanceledException)
        {
            // The player has seen enough.
        }
    }

    private void OpenInfoPopup() => WindowManager.Show(new DailyTasksInfoPopupModel());
}
