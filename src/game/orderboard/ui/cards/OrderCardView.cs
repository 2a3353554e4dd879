/*
 * Builds the order card from code and supplies the actions that its base class leaves open. Build
 * creates the scene object, lays out its places and stores what Draw returns in Parts, which the
 * base reads when the card gets its model. After that the base handles clicks and stock, and calls
 * back here: Give and Buy start the matching flow, ShowInfo queues the info window.
 */
using Core.UI.StateView;
using Engine.Assets;
using Engine.Ui;
using Game.Look;
using Game.OrderBoard.Controller;
using Game.OrderBoard.Records;
using Game.UI.Queue;

namespace Game.OrderBoard.UI;

/// <summary>A card in the window of the order board.</summary>
[Template(Address)]
public sealed class OrderCardView : OrderCardViewBase
{
    public const string Address = "Assets/GameAssets/Meta/OrderBoard/OrderCard";
    public const float Width = 324 * Sizes.Unit;
    public const float Height = 340 * Sizes.Unit;

    private const float Patience = 1;
    private const float Margin = 14 * Sizes.Unit;
    private const float Portrait = 118 * Sizes.Unit;

    [Inject]
    private OrderBoardCompleteFlow OrderBoardCompleteFlow { get; set; } = null!;

    [Inject]
    private OrderBoardBuyItemsFlow OrderBoardBuyItemsFlow { get; set; } = null!;

    [Inject]
    private QueueWindowManager QueueWindowManager { get; set; } = null!;

    /// <summary>
    /// Giving needs no surcharge, hence isPaid is false; an order with missing items takes the
    /// route through Buy instead.
    /// </summary>
    protected override Flow Give(OrderRecord order, string rewardAnchorId) =>
        OrderBoardCompleteFlow.Execute(order, rewardAnchorId, OrderCompleteMethodType.GiveMethod, isPaid: false);

    protected override Flow Buy(OrderRecord order, string rewardAnchorId) => OrderBoardBuyItemsFlow.Execute(order, rewardAnchorId);

    protected override void ShowInfo(OrderBoardInfoViewModel model) => QueueWindowManager.Show(model, Patience);

    private static SceneObject Build()
    {
        var card = Ui.New("OrderCard").Size(Width, Height);
        var view = card.Add<OrderCardView>();
        // ShowCost in the base picks the state. ORDER_NO_PAY means that nothing is left to buy, so
        // it gets the ready look.
        card.States(ORDER_PAY, ORDER_NO_PAY).Card()
            .When(ORDER_NO_PAY, static look => look.Card(isReady: true)).Otherwise(static look => look.Card());
        var portrait = card.Child("Portrait").Anchor(0, 1).Pivot(0, 1).At(Margin, -Margin).Size(Portrait, Portrait);
        // The rewards take what the portrait and three margins leave of the width: 324 - 118 - 42
        // = 164 units.
        var rewards = card.Child("Rewards").Anchor(1, 1).Pivot(1, 1).At(-Margin, -Margin)
            .Size(Width - Portrait - (3 * Margin), Portrait).Vertical(4 * Sizes.Unit, align: Align.MiddleLeft);
        var requirements = card.Child("Requirements").Dock(Edge.Top, OrderRequirementsPackView.Size, Portrait + (2 * Margin));
        // Only X is replaced, so the vertical place that Dock has set stays as it is.
        requirements.Element.Rect.OffsetMin = requirements.Element.Rect.OffsetMin with { X = Margin };
        requirements.Element.Rect.OffsetMax = requirements.Element.Rect.OffsetMax with { X = -Margin };
        view.Parts = card.Draw(
            view,
            portrait,
            rewards,
            requirements.Row(Sizes.SmallGap),
            card.Child("Button").Anchor(0.5f, 0).At(0, Margin + (35 * Sizes.Unit)).Size(Width - (2 * Margin), 70 * Sizes.Unit));
        // The list must know its template before Initialize spawns the requirements.
        view.Parts.Requirements.Element = OrderRequirementsPackView.Address;
        return card;
    }
}
