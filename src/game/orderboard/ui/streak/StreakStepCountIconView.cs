/*
 * Draws a streak tier as a round icon with its number or a check mark, and animates the change
 * between them. The look follows from two facts, whether the tier is the last and whether it is
 * done, which SetIconState turns into one of four states. UpdateStates changes whether the tier is
 * done, UpdateIcon makes the same view stand for the next tier, and both write the result back to
 * the model. A tap opens the tooltip that Build hangs below the icon.
 */
using Core.Items;
using Core.UI.Components;
using Core.UI.StateView;
using Engine.Assets;
using Engine.Motion;
using Engine.Text;
using Engine.Ui;
using Game.Look;

namespace Game.OrderBoard.UI;

/// <summary>A tier of the streak.</summary>
public sealed class StreakStepCountIconModel(bool isLast, bool isCompleted, int numOfOrders, IReadOnlyList<ConsumablePack> rewards)
{
    /// <summary>Whether there is nothing to reach after it.</summary>
    public bool IsLast { get; set; } = isLast;

    /// <summary>
    /// Also remembers what was shown last, so that UpdateStates can tell a tier that is newly done
    /// from one that was done before.
    /// </summary>
    public bool IsCompleted { get; set; } = isCompleted;

    public int NumOfOrders { get; } = numOfOrders;

    public IReadOnlyList<ConsumablePack> Rewards { get; } = rewards;
}

/// <summary>Shows whether a tier is reached. A tap tells what it gives.</summary>
[Template(Address)]
public sealed class StreakStepCountIconView : ListViewComponent<StreakStepCountIconModel>
{
    public const string Address = "Assets/GameAssets/Meta/OrderBoard/StreakStep";
    public const string ICON_STEP_STATE = "Step";
    public const string ICON_DONE_STEP_STATE = "StepDone";
    public const string ICON_FINAL_STATE = "Final";
    public const string ICON_DONE_FINAL_STATE = "FinalDone";

    /// <summary>
    /// Names the animator state that UpdateIcon waits for; Animate must use the same name, or that
    /// wait ends at once.
    /// </summary>
    private const string START_ICON_ANIM_FUNC = "start_IconFinal";
    private const string CompleteTrigger = "Complete";
    private const string RefreshTrigger = "Refresh";
    private const float Size = 60 * Sizes.Unit;
    private const float CompleteDuration = 1;

    private StateViewContainer _iconStateViewContainer = null!;
    private StreakRewardTooltipView _streakRewardTooltipView = null!;
    private Animator _animator = null!;
    private Label _count = null!;

    public override Flow Initialize()
    {
        // The tooltip is hidden at first, so nobody has to wait for its rewards to be spawned.
        _streakRewardTooltipView.Initialize(Model.Rewards).SafeForget();
        _count.Text = $"{Model.NumOfOrders}";
        SetIconState(Model.IsCompleted);
        return Flow.Completed;
    }

    /// <summary>Ends when the player has seen that the tier is reached.</summary>
    public async Flow UpdateStates(bool isCompleted)
    {
        SetIconState(isCompleted);
        // Compared before the model is written below; the other way round the animation would
        // never play. A tier that was done already gets no second one.
        if (isCompleted && !Model.IsCompleted)
        {
            _animator.SetTrigger(CompleteTrigger);
        }

        Model.IsCompleted = isCompleted;
        // The wait is one second whether or not something was animated, longer than the half
        // second of the animation itself.
        await Flow.Delay(CompleteDuration);
    }

    /// <summary>Stands for the next tier from now on.</summary>
    public async Flow UpdateIcon(bool isLast)
    {
        Model.IsCompleted = false;
        // Must be set before SetIconState, which takes IsLast from the model.
        Model.IsLast = isLast;
        SetIconState(isCompleted: false);
        _animator.SetTrigger(RefreshTrigger);
        // Makes the animator take up the trigger now. Otherwise the wait below could still find it
        // in "Idle" and end before the entrance has begun.
        _animator.Evaluate();
        // A destroyed animator ends the wait too, so the caller is not held up when the window
        // closes.
        await Flow.WaitUntil(() => _animator.IsDestroyed || _animator.Current().Name != START_ICON_ANIM_FUNC);
    }

    /// <summary>Draws such an icon in a place of its own.</summary>
    internal static StreakStepCountIconView Build(Ui place)
    {
        place.Size(Size, Size).States(ICON_STEP_STATE, ICON_DONE_STEP_STATE, ICON_FINAL_STATE, ICON_DONE_FINAL_STATE);
        var view = place.Add<StreakStepCountIconView>();
        place.Button(view.OnIconClick);
        view._iconStateViewContainer = place.Get<StateViewContainer>();
        // The two open states have their own colours; both done states fall to the green one.
        var icon = place.Child("Icon").Fill().Untouchable().Icon("ui/round_blue")
            .When(ICON_STEP_STATE, static look => look.Icon("ui/round_blue"))
            .When(ICON_FINAL_STATE, static look => look.Icon("ui/round_gold"))
            .Otherwise(static look => look.Icon("ui/round_green"));
        // The number gives way to the check mark: each is bound to the two states in which the
        // other is hidden.
        view._count = icon.Child("Count").Fill(bottom: Size * 0.1f).Number().ShownIn(ICON_STEP_STATE, ICON_FINAL_STATE).Get<Label>();
        icon.Child("Done").Anchor(0.5f, 0.54f).Size(Size * 0.62f, Size * 0.62f).Icon("ui/icon_check")
            .ShownIn(ICON_DONE_STEP_STATE, ICON_DONE_FINAL_STATE);
        // Only the inner icon is animated, so a scale that the owner gives to the place, such as
        // 0.85 in the streak panel, is kept.
        view._animator = Animate(icon);
        view._streakRewardTooltipView = StreakRewardTooltipView.Build(place.Child("Tooltip").Anchor(0.5f, 0).Size(0, 0));
        return view;
    }

    private static SceneObject Build()
    {
        var icon = Ui.New("StreakStep");
        Build(icon);
        return icon;
    }

    private static Animator Animate(Ui icon)
    {
        var animator = icon.Add<Animator>();
        animator.State("Idle", 0, s => s.Scale(icon, 1, 1));
        // Grows for 0.15 seconds, then shrinks back from that moment on, which leaves 0.35 of the
        // half second.
        animator.State("complete", 0.5f, s => s
            .Scale(icon, 1, 1.4f, Ease.OutQuad, duration: 0.15f)
            .Scale(icon, 1.4f, 1, Ease.OutBack, at: 0.15f)).On(CompleteTrigger).Then("Idle");
        animator.State(START_ICON_ANIM_FUNC, 0.35f, s => s.Scale(icon, 0.3f, 1, Ease.OutBack)).On(RefreshTrigger).Then("Idle");
        return animator;
    }

    /// <summary>
    /// Takes isCompleted as an argument, because UpdateStates calls it before the model has the new
    /// value. The last tier, once reached, gives "FinalDone"; any other open tier gives "Step".
    /// </summary>
    private void SetIconState(bool isCompleted) => _iconStateViewContainer.State = (Model.IsLast, isCompleted) switch
    {
        (true, true) => ICON_DONE_FINAL_STATE,
        (true, false) => ICON_FINAL_STATE,
        (false, true) => ICON_DONE_STEP_STATE,
        _ => ICON_STEP_STATE,
    };

    private void OnIconClick() => _streakRewardTooltipView.ShowTooltip();
}
