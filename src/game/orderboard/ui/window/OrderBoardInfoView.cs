/*
 * Defines the order info window by pairing a model that names its address with a view that hands a
 * title and three lines of icon and text to the shared info window.
 */
using Core.UI.Components.Window;
using Engine.Assets;

namespace Game.OrderBoard.UI;

/// <summary>
/// The view's template uses this same constant, which ties the two together.
/// </summary>
public sealed class OrderBoardInfoViewModel() : WindowModel(Address)
{
    public const string Address = "Assets/GameAssets/Meta/OrderBoard/OrderBoardInfoPopup/OrderBoardInfoPopup";
}

/// <summary>Explains orders and what there is for many of them.</summary>
[Template(OrderBoardInfoViewModel.Address)]
public sealed class OrderBoardInfoView : InfoWindow<OrderBoardInfoViewModel>
{
    private static SceneObject Build() => Build<OrderBoardInfoView>(
        "orders.info.title",
        ("ui/icon_order", "orders.info.give"),
        ("ui/icon_streak", "orders.info.streak"),
        ("ui/icon_time", "orders.info.day"));
}
