/*
 * Draws the slot that item views and entity views share, and switches its look. Draw builds the
 * slot, adds the view to it and hands the view its Parts, through which the view later calls
 * ShowCount or ShowDone. Both end in Show, which sets the state and leaves either the count or the
 * check mark in sight, never both.
 */
using System.Numerics;
using Core.UI.StateView;
using Engine.Drawing;
using Engine.Motion;
using Engine.Text;
using Engine.Ui;
using Game.Look;

namespace Game.Expedition.MapTooltips.UI;

/// <summary>What everything that an object can want looks like.</summary>
internal sealed class InteractionItemParts
{
    public const float Size = 84 * Sizes.Unit;

    public const string CompleteState = "complete";
    public const string IncompleteState = "incomplete";

    private static readonly Color s_present = Color.Parse("A6E58C");

    private Label _count = null!;
    private SceneObject _checkMark = null!;
    private StateViewContainer _stateView = null!;

    public Image Icon { get; private init; } = null!;

    public Vector3 Center => Icon.Transform.Position;

    /// <summary>
    /// True when the thing has been given, but also when the player merely has enough of it.
    /// Whether it was given is known by the model's IsCollected.
    /// </summary>
    public bool IsComplete => _stateView.State == CompleteState;

    public static InteractionItemParts Draw<TView>(string name, out TView view)
        where TView : MapInteractionTooltipItemBase, new()
    {
        var slot = Ui.New(name).Size(Size, Size).States(CompleteState, IncompleteState).Inset()
            .When(CompleteState, static look => look.Get<Image>().Color = s_present)
            .Otherwise(static look => look.Get<Image>().Color = Color.White);
        // The view is added before the button because the button calls the view's OnTap.
        var added = view = slot.Add<TView>();
        slot.Button(added.OnTap).Clicks();
        var icon = slot.Child("Icon").Fill(Size * 0.14f, Size * 0.06f, Size * 0.14f, Size * 0.22f).Icon("items/coin").Untouchable();
        var count = slot.Child("Count").Anchor(0.5f, 0).At(0, Size * 0.17f).Size(Size * 0.94f, Size * 0.34f).Count().Untouchable();
        var check = slot.Child("Check").Anchor(0.8f, 0.2f).Size(Size * 0.46f, Size * 0.46f).Icon("ui/icon_check").Untouchable();
        return view.Parts = new InteractionItemParts
        {
            Icon = icon.Get<Image>(),
            _count = count
                .When(IncompleteState, look => look.Get<Label>().Rim = new Rim(Inks.Lacking))
                .Otherwise(look => look.Get<Label>().Rim = new Rim(Inks.Ink))
                .Get<Label>(),
            _checkMark = check,
            _stateView = slot.Get<StateViewContainer>(),
        };
    }

    public void ShowDone() => Show(CompleteState, isDone: true);

    public void ShowCount(int present, int wanted)
    {
        _count.Text = $"{present}/{wanted}";
        // Having more than enough counts as complete: 3 of 5 is incomplete, while 5 of 5 and 7 of
        // 5 are complete. The count stays visible either way.
        Show(present < wanted ? IncompleteState : CompleteState, isDone: false);
    }

    /// <summary>Lets what has been given jump for joy.</summary>
    public Animator Animate()
    {
        // The states carry the names that MapInteractionTooltipItem plays, so both sides must use
        // the same constants.
        var animator = Icon.SceneObject.Add<Animator>();
        animator.State(MapInteractionTooltipItem.AWAKE);
        animator.State(MapInteractionTooltipItem.COMPLETED);
        // The check mark starts at 0.1 and takes 0.3, so it is done at 0.4, within the 0.45 of the
        // state.
        animator.State(MapInteractionTooltipItem.FILL, 0.45f, s => s
            .Scale(Icon.Transform, 1.4f, 1, Ease.OutBack)
            .Scale(_checkMark.Transform, 0, 1, Ease.OutBack, at: 0.1f, duration: 0.3f));
        return animator;
    }

    private void Show(string state, bool isDone)
    {
        _stateView.State = state;
        _count.SceneObject.SetActive(!isDone);
        _checkMark.SetActive(isDone);
    }
}
