/*
 * Lays out and runs the order card beside the merge board. Build makes the template once the sizes
 * are known: it places portrait, rewards, requirements and button, has OrderCardBuilder fill them,
 * and keeps the resulting parts and the button's animator in the view. At run time the view hands
 * giving and buying to the two merge screen flows, while ShowCost switches the beat by what is
 * still to be paid.
 */
using Core.UI.Components;
using Core.UI.Components.Window;
using Core.UI.StateView;
using Engine.Assets;
using Engine.Motion;
using Engine.Ui;
using Game.Look;
using Game.OrderBoard.Controller;
using Game.OrderBoard.Records;

namespace Game.OrderBoard.UI;

/// <summary>A card beside the merge board. Its button beats as long as nothing is missing.</summary>
[Template(Address)]
public sealed class MergeScreenOrderCardView : OrderCardViewBase
{
    public const string Address = "Assets/GameAssets/Meta/OrderBoard/MergeScreenOrderCard";

    private const string GlowTrigger = "glow";
    private const float Width = 302 * Sizes.Unit;
    /// <summary>
    /// Portrait, rewards and three margins fill it exactly: 10 + 70 + 10 + 56 + 10 = 156.
    /// </summary>
    private const float Height = 156 * Sizes.Unit;
    private const float Margin = 10 * Sizes.Unit;
    private const float Portrait = 70 * Sizes.Unit;
    private const float ButtonWidth = 112 * Sizes.Unit;

    private Animator _cardAnimator = null!;

    [Inject]
    private OrderMergeScreenCompleteFlow OrderMergeScreenCompleteFlow { get; set; } = null!;

    [Inject]
    private OrderMergeScreenBuyItemsFlow OrderMergeScreenBuyItemsFlow { get; set; } = null!;

    [Inject]
    private WindowManager WindowManager { get; set; } = null!;

    /// <summary>Makes a place a column of such cards.</summary>
    public static ListView BuildList(Ui place)
    {
        place.Vertical(12 * Sizes.Unit, align: Align.UpperCenter);
        var list = place.Add<ListView>();
        list.Element = Address;
        return list;
    }

    public override Flow Initialize()
    {
        // Two pieces keep clear of each other's buttons; three need all the room there is.
        Parts.Requirements.SceneObject.Get<LineLayout>()!.Spacing = (Model.ItemRequirements.Count < 3 ? 20 : 4) * Sizes.Unit;
        return base.Initialize();
    }

    /// <summary>
    /// No token is passed, so the card itself doesn't cut the show short.
    /// </summary>
    protected override Flow Give(OrderRecord order, string rewardAnchorId) =>
        OrderMergeScreenCompleteFlow.Execute(order, rewardAnchorId, OrderCompleteMethodType.GiveMethod, isPaid: false);

    protected override Flow Buy(OrderRecord order, string rewardAnchorId) => OrderMergeScreenBuyItemsFlow.Execute(order, rewardAnchorId);

    protected override void ShowInfo(OrderBoardInfoViewModel model) => WindowManager.Show(model);

    protected override void ShowCost()
    {
        // The cost is in whole coins, so below 1 means that nothing has to be bought; at 1 or more
        // the button stands still.
        _cardAnimator.SetBool(GlowTrigger, Model.OrderCost < 1);
        base.ShowCost();
    }

    private static SceneObject Build()
    {
        var card = Ui.New("Order").Size(Width, Height);
        card.Element.GetOrAdd<LayoutElement>().KeepsSize = true;
        var view = card.Add<MergeScreenOrderCardView>();
        // The states have to be there before Draw, which fetches their container from the card.
        card.States(ORDER_PAY, ORDER_NO_PAY).Card()
            .When(ORDER_NO_PAY, static look => look.Card(isReady: true)).Otherwise(static look => look.Card());
        // The offset is the margin plus half the button's size: 10 + 56 = 66 units in from the
        // right, 10 + 28 = 38 up.
        var button = card.Child("Button").Anchor(1, 0).At(-Margin - (ButtonWidth / 2), Margin + (28 * Sizes.Unit))
            .Size(ButtonWidth, 56 * Sizes.Unit);
        var portrait = card.Child("Portrait").Anchor(0, 1).Pivot(0, 1).At(Margin, -Margin).Size(Portrait, Portrait);
        // Scaled by 0.82, the 200 units of the rewards come to 164 and end at 174, just short of
        // the button, which begins at 302 - 10 - 112 = 180.
        view.Parts = card.Draw(
            view,
            portrait,
            card.Child("Rewards").Anchor(0, 0).Pivot(0, 0).At(Margin, Margin).Size(200 * Sizes.Unit, 56 * Sizes.Unit)
                .Horizontal(8 * Sizes.Unit, align: Align.MiddleLeft).Scale(0.82f),
            card.Child("Requirements").Anchor(0, 1).Pivot(0, 1).At(Portrait + (2 * Margin), -Margin)
                .Size(Width - Portrait - (3 * Margin), Portrait).Horizontal(4 * Sizes.Unit, align: Align.MiddleLeft),
            button);
        portrait.Child("Info").Anchor(0.9f, 0.12f).RoundButton(Paint.Blue, "ui/icon_info", view.OnShowInfo, 30 * Sizes.Unit);
        // Draw sets the element of the reward list only; which one shows a requirement is up to
        // each kind of card.
        view.Parts.Requirements.Element = SmallOrderRequirement.Address;
        view._cardAnimator = Beat(button);
        return card;
    }

    private static Animator Beat(Ui button)
    {
        var animator = button.Add<Animator>();
        // Setting the scale to 1 here brings the button back to its size if the beat is broken off
        // halfway.
        animator.State("Still", 0, s => s.Scale(button, 1, 1)).On(GlowTrigger, false);
        // Grows for 0.35, shrinks until 0.7, then rests for the other half of the 1.4 before it
        // loops.
        animator.State("Beating", 1.4f, s => s
            .Scale(button, 1, 1.06f, Ease.InOutSine, duration: 0.35f)
            .Scale(button, 1.06f, 1, Ease.InOutSine, at: 0.35f, duration: 0.35f), loop: true).On(GlowTrigger, true);
        return animator;
    }
}
