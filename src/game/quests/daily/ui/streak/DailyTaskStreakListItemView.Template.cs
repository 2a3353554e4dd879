/*
 * Builds one day of the streak as a stack of pictures, of which the state container shows those
 * that belong to the current state. Build also fills the fields of the other half of the class and
 * lets a tap on the point call ShowTooltip. Animate adds two short scale effects, which start on
 * the triggers that SetState sets.
 */
using Core.UI.Components;
using Core.UI.StateView;
using Engine.Assets;
using Engine.Motion;
using Engine.Ui;
using Game.Look;
using static Game.DailyTasks.UI.DailyTaskStreakListItemState;

namespace Game.DailyTasks.UI;

[Template(Address)]
public partial class DailyTaskStreakListItemView
{
    public const string Address = "Assets/GameAssets/Meta/DailyTasks/StreakPoint";

    /// <summary>The width of the box that stands for the last day.</summary>
    public const float BoxSize = 104 * Sizes.Unit;

    private const float Size = 56 * Sizes.Unit;

    private static SceneObject Build()
    {
        // SetState passes the name of the enum member as the state, so these names and the ones in
        // ShownIn must agree. The two extra states have no enum member: GivesWay shows none of the
        // pictures, and FinalGivesWay keeps just the rays.
        var point = Ui.New("StreakPoint").Size(Size, Size).States([.. Enum.GetNames<DailyTaskStreakListItemState>(), GivesWay, FinalGivesWay]);
        var view = point.Add<DailyTaskStreakListItemView>();
        point.Button(view.ShowTooltip);
        view._stateViewContainer = point.Get<StateViewContainer>();

        var body = point.Child("Body").Fill().Untouchable();
        body.Child("Round").Fill().Icon("ui/round_blue").ShownIn(nameof(NotPassed));
        body.Child("Today").Fill(-6, -6, -6, -6).Icon("ui/round_gold").ShownIn(nameof(Today));
        body.Child("Done").Fill().Icon("ui/round_green").ShownIn(nameof(Passed));
        body.Child("Light").Size(BoxSize * 1.7f, BoxSize * 1.7f).Icon("ui/rays").ShownIn(nameof(FinalToday), FinalGivesWay);
        body.Child("Box").Size(BoxSize, BoxSize).Icon("ui/box_red").ShownIn(nameof(FinalToday), nameof(FinalNotPassed));
        body.Child("Open box").Size(BoxSize, BoxSize).Icon("ui/box_red_open").ShownIn(nameof(FinalPassed));
        view._reward = body.Child("Reward").Anchor(0.5f, 0.54f).Size(Size * 0.62f, Size * 0.62f).Item().ShownIn(nameof(Today), nameof(NotPassed)).Get<ItemView>();
        body.Child("Check").Anchor(0.5f, 0.54f).Size(Size * 0.6f, Size * 0.6f).Icon("ui/icon_check").ShownIn(nameof(Passed), nameof(FinalPassed));
        view._animator = Animate(body);
        return point;
    }

    private static Animator Animate(Ui body)
    {
        // The body is scaled and not the point, so the button around it keeps its size.
        var animator = body.Add<Animator>();
        animator.State("Idle", 0, s => s.Scale(body, 1, 1));
        animator.State("Marked", 0.4f, s => s.Scale(body, 0.5f, 1, Ease.OutBack)).On(TodayTrigger).Then("Idle");
        // Swells to 1.3 in 0.12 seconds; the way back begins at 0.12, where the first part ends.
        animator.State("Done", 0.4f, s => s
            .Scale(body, 1, 1.3f, Ease.OutQuad, duration: 0.12f)
            .Scale(body, 1.3f, 1, Ease.OutBack, at: 0.12f)).On(PassedTrigger).Then("Idle");
        return animator;
    }
}
