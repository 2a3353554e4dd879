/*
 * Builds the chest window's objects in code and fills the private fields that the other half of
 * the class works with. The body has two states, named after the members of StateEnum: words and
 * buttons belong to one of them, while the rays and the chest stay in both. The chest and both
 * buttons lead to Continue, which decides by the state what a tap does.
 */
using Core.UI.Components;
using Core.UI.Components.Window;
using Core.UI.StateView;
using Engine.Assets;
using Engine.Motion;
using Engine.Text;
using Engine.Ui;
using Game.Look;

namespace Game.Rewards;

[Template(Address)]
public partial class RewardChestPopupView
{
    /// <summary>
    /// RewardChestPopupModel passes the same address to its base as the template key.
    /// </summary>
    public const string Address = "Assets/GameAssets/UI/RewardChestPopup";

    private const float Width = 900 * Sizes.Unit;
    private const float Height = 760 * Sizes.Unit;
    private const float ChestSize = 290 * Sizes.Unit;

    private static SceneObject Build()
    {
        var window = Ui.New("RewardChestPopup");
        var view = window.Add<RewardChestPopupView>();
        var body = window.WindowBody(Width, Height).States(nameof(StateEnum.Chest), nameof(StateEnum.Rewards));
        view._stateViewContainer = body.Get<StateViewContainer>();

        AddRays(body, Height);
        // Bound to no state, so it can be tapped in both: the first tap opens it, one after the
        // rewards have appeared closes the window.
        view._chest = AddChest(body.Child("Chest").Anchor(0.5f, 0.58f).Size(ChestSize, ChestSize).Button(view.Continue));

        // Holds both bubbles, so that ShowInitiation can switch them off together, whatever the
        // state.
        var bubbles = body.Child("Bubbles").Anchor(0.5f, 1).Pivot(0.5f, 1).At(0, -40 * Sizes.Unit).Size(660 * Sizes.Unit, 84 * Sizes.Unit).Untouchable();
        view._bubbles = bubbles;
        view._bubbleChest = Bubble(bubbles, StateEnum.Chest);
        view._bubbleRewards = Bubble(bubbles, StateEnum.Rewards);

        // This also sets up the list into which the base's Initialize spawns the rewards.
        var (rewards, take) = view.AddRewards(body, Width);
        rewards.ShownIn(nameof(StateEnum.Rewards));
        take.ShownIn(nameof(StateEnum.Rewards));
        body.Child("Open").Anchor(0.5f, 0.07f).GreenButton("chest.open", view.Continue).ShownIn(nameof(StateEnum.Chest));
        return window;
    }

    /// <summary>
    /// Returns the text, not the bubble, since its key is only known when the window is shown.
    /// </summary>
    private static LocalizationModule Bubble(Ui bubbles, StateEnum state)
    {
        var bubble = bubbles.Child($"{state}").Fill().Image("ui/tooltip").ShownIn(state.ToString());
        return bubble.Child("Text").Fill(left: Sizes.Padding, top: Sizes.SmallGap, right: Sizes.Padding, bottom: Sizes.SmallGap)
            .Heading().AlignText(TextAlign.Center).Get<LocalizationModule>();
    }

    /// <summary>It shakes before it opens.</summary>
    private static Animator AddChest(Ui chest)
    {
        // Four swings of 0.12 seconds end at 0.48, when the pictures change places; 0.27 of the
        // 0.75 seconds of OpeningTime are left. Each swing starts at the angle where the last one
        // ended.
        const float Shake = 0.12f;
        var closed = chest.Child("Closed").Fill().Icon("map/objects/chest_closed").Untouchable();
        var open = chest.Child("Open").Fill().Icon("map/objects/chest_open").Untouchable();
        var animator = chest.Add<Animator>();
        animator.State("Closed", 0, s => s.Switch(closed, true).Switch(open, false));
        animator.State(Opening, OpeningTime, s => s
            .Rotate(closed, 0, 7, duration: Shake)
            .Rotate(closed, 7, -7, at: Shake, duration: Shake)
            .Rotate(closed, -7, 5, at: 2 * Shake, duration: Shake)
            .Rotate(closed, 5, 0, at: 3 * Shake, duration: Shake)
            .Switch(closed, false, at: 4 * Shake)
            .Switch(open, true, at: 4 * Shake)
            .Scale(open, 0.8f, 1, Ease.OutBack, at: 4 * Shake));
        return animator;
    }
}
