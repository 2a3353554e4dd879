/*
 * Lays out a row of the task list: icon, text and progress on the left, reward and button on the
 * right. Build fills the fields of the other half of the class and connects the button to
 * OnCloseButtonClicked. The card, not the row, carries the three states, and ShownIn and When
 * decide what each of them shows. The row has the layout element, so its height can shrink while
 * the card is scaled inside it.
 */
using Core.UI.Components;
using Core.UI.StateView;
using Engine.Assets;
using Engine.Motion;
using Engine.Text;
using Engine.Ui;
using Game.Look;

namespace Game.DailyTasks.UI;

[Template(Address)]
public partial class DailyTaskListItemView
{
    public const string Address = "Assets/GameAssets/Meta/DailyTasks/Task";

    private const float CardHeight = 92 * Sizes.Unit;
    /// <summary>
    /// The gap of 12 units below the card is part of the row, so it vanishes too when the row
    /// folds.
    /// </summary>
    private const float RowHeight = CardHeight + (12 * Sizes.Unit);
    private const float Tray = 70 * Sizes.Unit;
    private const float Margin = 14 * Sizes.Unit;
    /// <summary>
    /// The tray ends at 14 + 70 = 84 units; 70 + 35 = 105 leaves one and a half margins before the
    /// text.
    /// </summary>
    private const float TextLeft = Tray + (2.5f * Margin);
    private const float BarWidth = 440 * Sizes.Unit;
    private const float ButtonWidth = 176 * Sizes.Unit;

    private static SceneObject Build()
    {
        var row = Ui.New("Task").Size(0, RowHeight);
        var view = row.Add<DailyTaskListItemView>();
        view._layout = row.Add<LayoutElement>();
        // An open card and a closed one share the plain look; a completed one stands out as ready.
        var card = row.Child("Card").Dock(Edge.Top, CardHeight).States(OPENED, COMPLETED, CLOSED).Card()
            .When(COMPLETED, static look => look.Card(isReady: true)).Otherwise(static look => look.Card());
        view._card = card;
        view._stateViewContainer = card.Get<StateViewContainer>();

        var icon = card.Child("Icon").Anchor(0, 0.52f).Pivot(0, 0.5f).At(Margin, 0).Size(Tray, Tray).Inset()
            .Child("Picture").Fill(8, 6, 8, 10).Alpha(1).Icon("ui/icon_daily")
            .When(CLOSED, static look => look.Alpha(0.5f)).Otherwise(static look => look.Alpha(1));
        view._itemIcon = icon.Get<Image>();
        // Two labels lie in the same place, because a closed task has softer ink. Just one is
        // shown at a time, and Initialize gives both the same text.
        view._descriptionActive = Line("Active").CardTitle().AlignText(TextAlign.Start).ShownIn(OPENED, COMPLETED).Get<LocalizationModule>();
        view._descriptionClosed = Line("Closed").CardTitle().Tint(Inks.SoftInk).AlignText(TextAlign.Start).ShownIn(CLOSED).Get<LocalizationModule>();
        view._progress = card.Child("Progress").Anchor(0, 0.3f).Pivot(0, 0.5f).At(TextLeft, 0).ProgressBar(BarWidth, 28 * Sizes.Unit)
            .ShownIn(OPENED, COMPLETED).Get<ProgressBar>();
        // Takes the place of the progress bar once the task is closed, so the two must not share a
        // state.
        var taken = card.Child("Taken").Anchor(0, 0.3f).Pivot(0, 0.5f).At(TextLeft, 0).Size(BarWidth, 32 * Sizes.Unit).ShownIn(CLOSED);
        taken.Child("Check").Anchor(0, 0.5f).Pivot(0, 0.5f).Size(32 * Sizes.Unit, 32 * Sizes.Unit).Icon("ui/icon_check");
        taken.Child("Text").Fill(left: 40 * Sizes.Unit).Note("dailytasks.taken").AlignText(TextAlign.Start);

        // Clears the button: its right end is 176 + 28 = 204 units from the edge, a margin away
        // from the button's left end at 190.
        var reward = card.Child("Reward").Anchor(1, 0.52f).Pivot(1, 0.5f).At(-ButtonWidth - (2 * Margin), 0).Size(Tray, Tray).Inset();
        view._rewardAnchor = reward.Add<Anchor>();
        view._reward = reward.Add<ItemPackView>();
        view._reward.Icon = reward.Child("Icon").Fill(12, 8, 12, 20).Icon("items/coin").Get<Image>();
        view._reward.Amount = reward.Child("Amount").Dock(Edge.Bottom, Sizes.Count * 1.3f, 4).Count().AlignText(TextAlign.Right).Get<Label>();

        var button = card.Child("Take").Anchor(1, 0.52f).Pivot(1, 0.5f).At(-Margin, 0)
            .GreenButton("dailytasks.take", view.OnCloseButtonClicked, ButtonWidth, 62 * Sizes.Unit).ShownIn(COMPLETED);
        view._closeButtonAnchor = button.Add<Anchor>();
        // The animator sits on an empty child of the element that it scales, and so is shown and
        // hidden along with it.
        view._animator = Animate(taken.Child("Stamp").Size(0, 0), taken);
        return row;

        Ui Line(string name) => card.Child(name).Anchor(0, 0.72f).Pivot(0, 0.5f).At(TextLeft, 0).Size(BarWidth, 34 * Sizes.Unit);
    }

    private static Animator Animate(Ui place, Ui taken)
    {
        var animator = place.Add<Animator>();
        animator.State("Idle", 0, s => s.Scale(taken, 1, 1));
        animator.State("Closing", 0.35f, s => s.Scale(taken, 0.6f, 1, Ease.OutBack)).On(ClosedTrigger).Then("Idle");
        return animator;
    }
}
