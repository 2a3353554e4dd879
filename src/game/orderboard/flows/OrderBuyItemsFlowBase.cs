using Bank;
using Core.Items;
using Core.UI.Components.Window;
using Game.BuyConfirmationPopup;
using Game.OrderBoard.Records;
using Game.OrderBoard.UI;
using TransactionSource = Game.OrderBoard.Records.TransactionSource;

namespace Game.OrderBoard.Controller;

/// <summary>Asks the player to pay for what an order lacks, and serves it then.</summary>
public abstract class OrderBuyItemsFlowBase
{
    private const float Patience = 1;

    [Inject]
    private WindowManager WindowManager { get; set; } = null!;

    [Inject]
    private ItemManager ItemManager { get; set; } = null!;

    [Inject]
    private OrderBoardController Controller { get; set; } = null!;

    [Inject]
    private PlayerItems ItemConfig { get; set; } = null!;

    [Inject]
    private EventDispatcher Dispatcher { get; set; } = null!;

    [Inject]
    private BankMediator BankMediator { get; set; } = null!;

    /// <param name="order">The order.</param>
    /// <param name="rewardAnchorId">From where on the screen the reward flies.</param>
    /// <param name="token">Ends the show, not what counts.</param>
    public async Flow Execute(OrderRecord order, string rewardAnchorId, CancellationToken token = default)
    {
        if (!await ShowBuyConfirmationPopup(order))
        {
            return;
        }

        var price = CalculatePrice(order);
        if (!ItemManager.Apply(new Transaction(price.Negate(), TransactionSource.BOUGHT_BANK)))
        {
            await OpenBank();
            return;
        }

        Dispatcher.Dispatch(new OrderExecutedEvent(order));
        if (!await CompleteOrderFlow(order, rewardAnchorId, token))
        {
            // Refused within the same frame: the coins go back before anybody could miss them.
            ItemManager.Apply(new Transaction(price, TransactionSource.BOUGHT_BANK));
        }
    }

    /// <summary>Whether the order could be served.</summary>
    protected abstract Flow<bool> CompleteOrderFlow(OrderRecord order, string rewardAnchorId, CancellationToken token);

    private ConsumablePack CalculatePrice(OrderRecord order) =>
        new(ItemConfig.Coin, Controller.GetPriceOfMissing(order.ItemRequirements));

    private async Flow<bool> ShowBuyConfirmationPopup(OrderRecord order)
    {
        var model = new BuyConfirmationPopupModel(
            CalculatePrice(order), [.. order.ItemRequirements.Where(pack => !Controller.IsInStock(pack))]);
        await WindowManager.Show(model).HideCompletion;
        return model.ClickResult == BuyConfirmationResult.Ok;
    }

    private async Flow OpenBank()
    {
        await (WindowManager.GetUIComponentsBehaviors<OrderBoardView>().LastOrDefault()?.Hide() ?? Flow.Completed);
        BankMediator.Show(new BankPopupModel("meta", BankPopupModel.COIN), Patience);
    }
}

/// <summary>Buys in the window of the order board.</summary>
public sealed class OrderBoardBuyItemsFlow(OrderBoardCompleteFlow completeFlow) : OrderBuyItemsFlowBase
{
    protected override Flow<bool> CompleteOrderFlow(OrderRecord order, string rewardAnchorId, CancellationToken token) =>
        completeFlow.Execute(order, rewardAnchorId, OrderCompleteMethodType.PayMethod, isPaid: true, token);
}

/// <summary>Buys beside the merge board.</summary>
public sealed class OrderMergeScreenBuyItemsFlow(OrderMergeScreenCompleteFlow completeFlow) : OrderBuyItemsFlowBase
{
    protected override Flow<bool> CompleteOrderFlow(OrderRecord order, string rewardAnchorId, CancellationToken token) =>
        completeFlow.Execute(order, rewardAnchorId, OrderCompleteMethodType.PayMethod, isPaid: true, token);
}
