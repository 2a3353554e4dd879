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

/// <summary>The same on the way there, out of a box in the colour of those tiers.</summary>
[Template(Address)]
internal static class SmallOrdersRewardScreen
{
    public const string Address = "Assets/GameAssets/Meta/OrderBoard/OrderRewardScreen/SmallOrdersRewardScreen";

    private static SceneObject Build() => RewardPopupView.Build("OrdersRewardScreen", "ui/box_blue_open");
}
