/*
 * Gives the order board popup its cards and streak info by asking the injected controller anew on
 * each call; nothing is kept here, so a later call may answer differently.
 */
using Core.UI.Components.Window;
using Game.OrderBoard.Controller;
using Game.OrderBoard.Model;

namespace Game.OrderBoard.UI;

/// <summary>One visit to the order board.</summary>
public sealed class OrderBoardViewModel() : WindowModel(Address)
{
    public const string Address = "Assets/GameAssets/Meta/OrderBoard/OrderBoardPopup";

    [Inject]
    private OrderBoardController OrderBoardController { get; set; } = null!;

    public IReadOnlyList<OrderCardItem> GetOrders() => OrderBoardController.GetOrderCards();

    public OrderStreakInfo GetOrderStreakInfo() => OrderBoardController.GetOrderStreakInfo();
}
