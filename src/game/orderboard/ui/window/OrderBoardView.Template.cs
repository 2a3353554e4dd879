using Core.UI.Components;
using Core.UI.Components.RTL;
using Core.UI.StateView;
using Engine.Assets;
using Engine.Motion;
using Engine.Text;
using Engine.Ui;
using Game.Common;
using Game.Look;
using Timer = Core.UI.Components.Timer;

namespace Game.OrderBoard.UI;

[Template(OrderBoardViewModel.Address)]
public sealed partial class OrderBoardView
{
    private const string RedBox = "Box_Red";
    private const string BlueBox = "Box_Blue";
    private const string Available = "_Available";
    private const string Opened = "_Open";
    private const float AvailableDuration = 0.25f;
    private const float OpenDuration = 0.6f;

    private const float Width = 1116 * Sizes.Unit;
    private const float Height = 616 * Sizes.Unit;
    private const float DeskHeight = 160 * Sizes.Unit;
    private const float DeskWidth = 200 * Sizes.Unit;
    private const float BoxSize = 130 * Sizes.Unit;

    private static SceneObject Build()
    {
        var window = Ui.New("OrderBoardView");
        var view = window.Add<OrderBoardView>();
        var page = window.Window("orders.title", Width, Height);
        ((RectTransform)page.Element.Transform.Parent!).AnchoredPosition = new(0, -30 * Sizes.Unit);
        view._orderBoardCards = DrawCards(page.Child("Orders").Fill(top: DeskHeight + Sizes.SmallGap));
        view.DrawStreak(page.Child("Streak").Dock(Edge.Top, DeskHeight));
        page.Child("Info").Anchor(0, 1).At(-14 * Sizes.Unit, 38 * Sizes.Unit)
            .RoundButton(Paint.Blue, "ui/icon_info", view.OnShowInfo, 60 * Sizes.Unit);

        TopBar.AddOver(window);
        return window;
    }

    private static ListView DrawCards(Ui place)
    {
        var content = place.Scroll();
        content.Element.Add(new FlowGridLayoutGroup
        {
            CellSize = new(OrderCardView.Width, OrderCardView.Height),
            Spacing = new(Sizes.Gap),
            Constraint = GridConstraint.Columns,
            ConstraintCount = 3,
            Align = Align.UpperCenter,
        });
        var list = content.Add<ListView>();
        list.Element = OrderCardView.Address;
        return list;
    }

    private void DrawStreak(Ui desk)
    {
        // The day goes on from left to right, as the bar does.
        desk.Element.GetOrAdd<LeftToRight>();
        desk.States(STREAK_IN_PROGRESS, STREAK_COMPLETE);
        _streakStateViewContainer = desk.Get<StateViewContainer>();
        var today = desk.Child("Today").Dock(Edge.Left, DeskWidth);
        today.Child("Flame").Anchor(0, 0.62f).Pivot(0, 0.5f).At(4 * Sizes.Unit, 0).Size(76 * Sizes.Unit, 76 * Sizes.Unit).Icon("ui/icon_streak");
        var (count, maximum) = today.Child("Count").Anchor(0, 0.62f).Pivot(0, 0.5f).At(84 * Sizes.Unit, 0).Size(110 * Sizes.Unit, 50 * Sizes.Unit)
            .OutOf(static text => text.Text("", Sizes.Title, Inks.Ink));
        _streakCount = count.Get<Label>();
        _streakMax = maximum.Get<Label>();
        var time = today.Child("Time").Dock(Edge.Bottom, 34 * Sizes.Unit, 4 * Sizes.Unit).Row(Sizes.SmallGap);
        time.Child("Clock").Size(28 * Sizes.Unit, 28 * Sizes.Unit).Icon("ui/icon_time");
        _timer = time.Child("Left").Size(110 * Sizes.Unit, 32 * Sizes.Unit).CardTitle().AlignText(TextAlign.Left).Add<Timer>();

        var belt = desk.Child("Belt").Fill(left: DeskWidth + (40 * Sizes.Unit), right: BoxSize + (60 * Sizes.Unit));
        belt.Child("Title").Dock(Edge.Top, 40 * Sizes.Unit, 4 * Sizes.Unit).CardTitle("orders.streak").ShownIn(STREAK_IN_PROGRESS);
        belt.Child("Done").Dock(Edge.Top, 40 * Sizes.Unit, 4 * Sizes.Unit).CardTitle("orders.streak.done").ShownIn(STREAK_COMPLETE);
        _streakLevelBarBeltListView = StreakLevelBarBeltListView.Build(
            belt.Child("Tiers").Anchor(0.5f, 0.42f), Width - (80 * Sizes.Unit) - DeskWidth - BoxSize - (100 * Sizes.Unit));
        _streakRewardBoxAnimator = AddBox(desk.Child("Box").Anchor(1, 0.5f).Pivot(1, 0.5f).Size(BoxSize, BoxSize).Untouchable());
    }

    /// <summary>A box in each colour. It trembles before it opens.</summary>
    private static Animator AddBox(Ui box)
    {
        var animator = box.Add<Animator>();
        var boxes = new[] { RedBox, BlueBox }.ToDictionary(color => color, color => (
            Closed: box.Child(color).Fill().Icon($"ui/{color.ToLowerInvariant()}").Element,
            Open: box.Child(color + Opened).Fill().Icon($"ui/{color.ToLowerInvariant()}_open").Hidden().Element));
        foreach (var (color, (closed, open)) in boxes)
        {
            animator.State(color, 0, s => Show(s, closed));
            animator.State(color + Available, AvailableDuration, s => Show(s, closed)
                .Rotate(closed.Transform, 0, 7, duration: 0.08f)
                .Rotate(closed.Transform, 7, -7, at: 0.08f, duration: 0.09f)
                .Rotate(closed.Transform, -7, 0, at: 0.17f, duration: 0.08f));
            animator.State(color + Opened, OpenDuration, s => Show(s, open).Scale(open.Transform, 0.7f, 1.1f, Ease.OutBack));
        }

        return animator;

        Storyboard Show(Storyboard storyboard, SceneObject shown)
        {
            foreach (var picture in boxes.Values.SelectMany(pair => new[] { pair.Closed, pair.Open }))
            {
                storyboard.Switch(picture, picture == shown);
            }

            return storyboard;
        }
    }
}
