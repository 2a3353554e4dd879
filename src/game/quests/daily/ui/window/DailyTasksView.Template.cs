/*
 * Builds the window: a strip for the streak on top, the scrolling list of tasks below it, and a
 * button for the info popup. Build and DrawStreak fill the fields of the other half of the class
 * but put in no days or tasks; both lists just learn which template to spawn, and the other half
 * spawns them when the window opens.
 */
using Core.UI.Components;
using Core.UI.Components.RTL;
using Engine.Assets;
using Engine.Text;
using Engine.Ui;
using Game.Look;
using Game.Rewards;

namespace Game.DailyTasks.UI;

[Template(DailyTasksViewModel.Address)]
public partial class DailyTasksView
{
    public const string StreaksAnchor = "DailyTasksStreaks";
    public const string InfoAnchor = "DailyTasksInfoPopupButton";

    private const float Width = 980 * Sizes.Unit;
    private const float Height = 690 * Sizes.Unit;
    private const float StreakHeight = 150 * Sizes.Unit;
    private const float BeltWidth = 760 * Sizes.Unit;

    private static SceneObject Build()
    {
        var window = Ui.New("DailyTasksView");
        var view = window.Add<DailyTasksView>();
        var page = window.Window("dailytasks.title", Width, Height);

        // Below the counters, to which rewards fly.
        ((RectTransform)page.Element.Transform.Parent!).AnchoredPosition = new(0, -46 * Sizes.Unit);
        view.DrawStreak(page.Child("Streak").Dock(Edge.Top, StreakHeight));
        // Starts where the strip ends, so both depend on StreakHeight.
        var list = page.Child("Tasks").Fill(top: StreakHeight);
        view._tasksListView = list.Scroll().Vertical(stretch: true).Add<ListView>();
        view._tasksListView.Element = DailyTaskListItemView.Address;
        view._scroll = list.Get<ScrollView>();
        page.Child("Info").Anchor(0, 1).At(-22 * Sizes.Unit, 46 * Sizes.Unit)
            .RoundButton(Paint.Blue, "ui/icon_info", view.OpenInfoPopup, 60 * Sizes.Unit).Add<Anchor>().SetId(InfoAnchor);
        return window;
    }

    private void DrawStreak(Ui place)
    {
        place.Add<Anchor>().SetId(StreaksAnchor);
        // The days get their places by counting from left to right, so the strip is marked as
        // having that direction.
        place.Add<LeftToRight>();
        _day = place.Child("Day").Anchor(0, 1).Pivot(0, 1).At(16 * Sizes.Unit, -6 * Sizes.Unit).Size(400 * Sizes.Unit, 36 * Sizes.Unit)
            .Heading().AlignText(TextAlign.Left).Get<LocalizationModule>();
        var time = place.Child("Time").Anchor(1, 1).Pivot(1, 1).At(-16 * Sizes.Unit, -6 * Sizes.Unit).Size(130 * Sizes.Unit, 36 * Sizes.Unit);
        time.Child("Clock").Anchor(0, 0.5f).Pivot(0, 0.5f).Size(32 * Sizes.Unit, 32 * Sizes.Unit).Icon("ui/icon_time");
        _timer = time.Child("Left").Fill(left: 40 * Sizes.Unit).CardTitle().Add<Timer>();
        // Subscribed once, when the window is built; each opening only starts the countdown anew.
        // This is what closes the window at the end of the day.
        _timer.TimerComplete += _ => Hide().SafeForget();

        var belt = place.Child("Belt").Anchor(0.5f, 0.36f).Size(BeltWidth, 20 * Sizes.Unit);
        _belt = belt.Child("Bar").ProgressBar(BeltWidth, 20 * Sizes.Unit).Get<ProgressBar>();
        // Must be as wide as the bar, because a day's place and the bar's value come from the same
        // share of the width.
        _streakPointsContainerListView = belt.Child("Days").Size(BeltWidth, Sizes.Touch).Add<ListView>();
        _streakPointsContainerListView.Element = DailyTaskStreakListItemView.Address;
        // Comes after the days, to lie above them. It has the size of the last day's own box, so
        // it can replace that one without a jump.
        _streakRewardBox = StreakBox.Build(
            belt.Child("Box").Size(DailyTaskStreakListItemView.BoxSize, DailyTaskStreakListItemView.BoxSize).Hidden());
    }
}
