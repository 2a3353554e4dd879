/*
 * Fills an order card and keeps it true to the player's stock, while subclasses decide what
 * giving, buying and explaining do. Initialize shows a model in the parts that the subclass has
 * drawn, so Parts must be set before. Later the event handlers change the requirement items and
 * the cost within the same model, then call ShowStock, which redraws without spawning anything
 * anew. The cost chooses between the two states of the card.
 */
using Core.Items;
using Core.UI.Components;
using Engine.Motion;
using Engine.Ui;
using Game.OrderBoard.Controller;
using Game.OrderBoard.Records;
using Game.UI;

namespace Game.OrderBoard.UI;

/// <summary>The card of an order: who wants what, and what for. Its button gives that, or first buys what is missing.</summary>
public abstract class OrderCardViewBase : ListViewComponent<OrderCardItem>, IEventListener
{
    public const string ORDER_PAY = "pay";
    public const string ORDER_NO_PAY = "nopay";

    /// <summary>
    /// Kept across calls of Initialize, so that a view which is used again can tell a new order
    /// from the one it showed before.
    /// </summary>
    private OrderRecord? _shownOrder;

    /// <summary>
    /// The event handlers read Model without checking it, so a card without a model must not count
    /// as listening.
    /// </summary>
    public bool IsListenerActive => Model is not null && IsActiveAndEnabled;

    public bool IsListenerKilled => IsDestroyed;

    internal OrderCardParts Parts { get; set; } = null!;

    [Inject]
    private OrderBoardController Controller { get; set; } = null!;

    [Inject]
    private PlayerItems ItemConfig { get; set; } = null!;

    [Inject]
    private UITutorialLocker UITutorialLocker { get; set; } = null!;

    public override Flow Initialize()
    {
        Parts.Portrait.Picture = Model.Portrait;
        Parts.Portrait.IsEnabled = Model.Portrait is not null;
        // The anchor gets a fresh id each time, and Give and Buy pass it on, so that a flow can
        // name the rewards of just this card.
        Parts.RewardAnchor.SetId($"order_{Rng.NewGuid()}");
        ShowCost();

        // Three pieces need all the room there is, and the last one's button still some.
        Parts.Requirements.Transform.LocalScale = new(Model.ItemRequirements.Count < 3 ? 1 : 0.94f);
        // The card pops only when a different order takes the place of an earlier one, not at its
        // first showing or when the same order is set again.
        if (_shownOrder is not null && _shownOrder != Model.OrderRecord)
        {
            PointerEvents.Current.Renew(Transform);
            Transform.LocalScale = new(0.85f);
            Transform.ScaleTo(1, 0.3f).With(Ease.OutBack).LiveWith(this);
        }

        _shownOrder = Model.OrderRecord;
        return Flow.WhenAll(
            Parts.Requirements.Spawn<OrderRequirementsPackItem, OrderRequirementsPackView>(Model.ItemRequirements),
            Parts.Rewards.Spawn<ConsumablePack, ListItemPackView>(Model.OrderRewards));
    }

    internal void OnPaymentClick()
    {
        // Check returning true means that the tap is to be ignored; the other two click methods
        // follow the same rule.
        if (!UITutorialLocker.Check())
        {
            Give(Model.OrderRecord, Parts.RewardAnchor.Id).SafeForget();
        }
    }

    internal void OnPaymentWithSurcharge()
    {
        if (!UITutorialLocker.Check())
        {
            Buy(Model.OrderRecord, Parts.RewardAnchor.Id).SafeForget();
        }
    }

    internal void OnShowInfo()
    {
        if (!UITutorialLocker.Check())
        {
            ShowInfo(new OrderBoardInfoViewModel());
        }
    }

    protected abstract Flow Give(OrderRecord order, string rewardAnchorId);

    protected abstract Flow Buy(OrderRecord order, string rewardAnchorId);

    protected abstract void ShowInfo(OrderBoardInfoViewModel model);

    protected virtual void ShowCost()
    {
        // A cost of 0 gives ORDER_NO_PAY, and a cost of 1 already gives ORDER_PAY.
        Parts.States.State = Model.OrderCost > 0 ? ORDER_PAY : ORDER_NO_PAY;
        Parts.Cost.Setup(new ConsumablePack(ItemConfig.Coin, Model.OrderCost));
    }

    /// <summary>Shows what the player has by now.</summary>
    [EventHandler(ItemEvent.CHANGE)]
    private void RefreshCard()
    {
        // The requirement views hold these same items, so changing the flag here is enough for
        // ShowStock to pick it up.
        foreach (var item in Model.ItemRequirements)
        {
            item.IsInStock = Controller.IsInStock(item.Pack);
        }

        Model.OrderCost = Controller.GetPriceOfMissing(Model.OrderRecord.ItemRequirements);
        ShowStock();
    }

    private void ShowStock()
    {
        // The views must be updated after the flags are written, since UpdateState only reads
        // them.
        Parts.Requirements.ActiveInstances<OrderRequirementsPackView>().ForEach(static view => view.UpdateState());
        ShowCost();
    }

    /// <summary>What was missing is bought, though it never comes to the player's board.</summary>
    [EventHandler(OrderExecutedEvent.EXECUTED)]
    private void OnOrderExecuted(OrderRecord orderRecord)
    {
        // The event may tell of another card's order. The very same object is needed here, so an
        // equal record does not count.
        if (!ReferenceEquals(orderRecord, Model.OrderRecord))
        {
            return;
        }

        foreach (var item in Model.ItemRequirements)
        {
            item.IsInStock = true;
        }

        // Set by hand, because asking the controller would still count the bought things as
        // missing.
        Model.OrderCost = 0;
        ShowStock();
    }
}
