/*
 * Builds the journal's HUD button: a root with two states, a shine that starts transparent, and a
 * round button shown only in the active state. Build wires these into the JournalButton component,
 * and Animate defines one animator state for each member of States, under the member's name, by
 * which JournalButton plays it later.
 */
using Core.UI.Components;
using Core.UI.StateView;
using Engine.Assets;
using Engine.Motion;
using Engine.Ui;
using Game.Look;

namespace Game.Journal;

[Template(Address)]
public sealed partial class JournalButton
{
    public const string Address = "Assets/GameAssets/UI/HUD/JournalButton";

    private static SceneObject Build()
    {
        const float Size = Sizes.RoundButton;
        var place = Ui.New("Journal").Size(Size, Size).States(ACT_STATE, INACT_STATE);
        var extras = place.Child("Shine").Size(Size * 1.6f, Size * 1.6f).Image("ui/rays").Alpha(0).Untouchable();
        var button = place.Child("Button").ShownIn(ACT_STATE);
        var view = place.Add<JournalButton>();
        view._stateView = place.Get<StateViewContainer>();
        view._extras = extras.Get<CanvasGroup>();
        view._anchor = place.Add<Anchor>();
        view._book = Animate(button);
        // OnHardActivateButton compares the event's value with this id, so both have to change
        // together.
        view._anchor.SetId("JournalButton");
        button.RoundButton(Paint.Blue, "ui/icon_journal", view.OnButtonClick);
        return place;
    }

    private static Animator Animate(Ui button)
    {
        RectTransform book = button;
        var animator = button.Add<Animator>();
        // Sets both scale and rotation, so a wave broken off in mid-sway still leaves the book
        // upright and at normal size.
        animator.State(nameof(States.journal_idle), 0.01f, s => s.Scale(book, 1, 1).Rotate(book, 0, 0));
        animator.State(nameof(States.journal_open), 0.3f, s => s.Scale(book, 1, 1.2f, Ease.OutBack));
        animator.State(
            nameof(States.journal_open_idle), 0.8f, s => s.Value(Sway, 0, 1, Ease.Linear), loop: true);
        animator.State(nameof(States.journal_close), 0.2f, s => s.Scale(book, 1.2f, 1).Rotate(book, 0, 0));
        return animator;

        // One loop is a full sine turn: 0 at the start, 8 at a quarter, -8 at three quarters and 0
        // again at the end, so the repeat shows no jump.
        void Sway(float time) => book.LocalEuler = new(0, 0, 8 * MathF.Sin(time * MathF.Tau));
    }
}
