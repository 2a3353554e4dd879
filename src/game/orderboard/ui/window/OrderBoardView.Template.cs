/*
 * Builds the order window from code and fills the fields that the other half of the class works
 * with. Build makes the frame, then DrawCards sets up the scrolling grid and DrawStreak the desk
 * above it with count, timer, bar and box. Nothing here holds data: texts, cards and tiers come in
 * when Initialize runs, so each field it uses has to be assigned here.
 */
using Core.UI.Components;
using Core.UI.Components.RTL;
using Core.UI.StateView;
using Engine.Assets;
using Engine.Text;
using Engine.Ui;
using Game.Common;
using Game.Look;
using Game.Rewards;

namespace Game.OrderBoard.UI;

[Template(OrderBoardViewModel.Address)]
public sealed partial class OrderBoardView
{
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
        // The cards begin below the desk, so both follow DeskHeight: 160 units and a small gap.
        view._orderBoardCards = DrawCards(page.Child("Orders").Fill(top: DeskHeight + Sizes.SmallGap));
        view.DrawStreak(page.Child("Streak").Dock(Edge.Top, DeskHeight));
        page.Child("Info").Anchor(0, 1).At(-23 * Sizes.Unit, 46 * Sizes.Unit)
            .RoundButton(Paint.Blue, "ui/icon_info", view.OnShowInfo, 70 * Sizes.Unit);

        TopBar.AddOver(window);
        return window;
    }

    private static ListView DrawCards(Ui place)
    {
        var content = place.Scroll();
        // The cell takes its size from the card's own constants. Three columns need 3 * 324 = 972
        // units and two gaps, which must fit into the window's 1116.
        content.Element.Add(new FlowGridLayoutGroup
        {
            CellSize = new(OrderCardView.Width, OrderCardView.Height),
            Spacing = new(Sizes.Gap),
            Constraint = GridConstraint.Columns,
            ConstraintCount = 3,
            Align = Align.UpperCenter,
        });
        var list = content.Add<ListView>();
        // Without this address the list would not know which template to spawn for an order.
        list.Element = OrderCardView.Address;
        return list;
    }

    private void DrawStreak(Ui desk)
    {
        // The day goes on from left to right, as the bar does.
        desk.Element.GetOrAdd<LeftToRight>();
        desk.States(STREAK_IN_PROGRESS, STREAK_COMPLETE);
        // Has to follow States, which provides the container. HideDeskCounter later switches it.
        _streakStateViewContainer = desk.Get<StateViewContainer>();
        var today = desk.Child("Today").Dock(Edge.Left, DeskWidth);
        today.Child("Flame").Anchor(0, 0.62f).Pivot(0, 0.5f).At(4 * Sizes.Unit, 0).Size(76 * Sizes.Unit, 76 * Sizes.Unit).Icon("ui/icon_streak");
        var (count, maximum) = today.Child("Count").Anchor(0, 0.62f).Pivot(0, 0.5f).At(84 * Sizes.Unit, 0).Size(110 * Sizes.Unit, 50 * Sizes.Unit)
            .OutOf(static text => text.Text("", Sizes.Title, Inks.Ink));
        _streakCount = count.Get<Label>();
        _streakMax = maximum.Get<Label>();
        var time = today.Child("Time").Dock(Edge.Bottom, 34 * Sizes.Unit, 4 * Sizes.Unit).Row(Sizes.SmallGap);
        time.Child("Clock").Size(28 * Sizes.Unit, 28 * Sizes.Unit).Icon("ui/icon_time");
        // The timer is added to the label that it writes to; Initialize starts its countdown.
        _timer = time.Child("Left").Size(110 * Sizes.Unit, 32 * Sizes.Unit).CardTitle().AlignText(TextAlign.Left).Add<Timer>();

        var belt = desk.Child("Belt").Fill(left: DeskWidth + (40 * Sizes.Unit), right: BoxSize + (60 * Sizes.Unit));
        // Both titles take the same place, and the state of the desk lets only one of them be
        // seen.
        belt.Child("Title").Dock(Edge.Top, 40 * Sizes.Unit, 4 * Sizes.Unit).CardTitle("orders.streak").ShownIn(STREAK_IN_PROGRESS);
        belt.Child("Done").Dock(Edge.Top, 40 * Sizes.Unit, 4 * Sizes.Unit).CardTitle("orders.streak.done").ShownIn(STREAK_COMPLETE);
        // The bar needs a fixed width although the belt stretches, so it is worked out here: 1116
        // - 80 - 200 - 130 - 100 = 606 units. The 100 is the 40 and 60 that the belt keeps free at
        // its sides, so a change there belongs here too.
        _streakLevelBarBeltListView = StreakLevelBarBeltListView.Build(
            belt.Child("Tiers").Anchor(0.5f, 0.42f), Width - (80 * Sizes.Unit) - DeskWidth - BoxSize - (100 * Sizes.Unit));
        _streakRewardBox = StreakBox.Build(desk.Child("Box").Anchor(1, 0.5f).Pivot(1, 0.5f).Size(BoxSize, BoxSize));
    }
}
