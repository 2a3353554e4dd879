using Engine.Assets;
using Game.Rewards;

namespace Game.OrderBoard.UI;

/// <summary>What the player gets for many orders in one day.</summary>
[Template(Address)]
internal static class OrdersRewardScreen
{
    public const string Address = "Assets/GameAssets/Meta/OrderBoard/OrderRewardScreen/OrdersRewardScreen";

    private static SceneObject Build() => RewardPopupView.Build("OrdersRewardScreen", "ui/box_red_open");
}
