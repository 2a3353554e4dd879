using Engine.Assets;
using Game.Rewards;

namespace Game.DailyTasks.UI;

/// <summary>What the player gets for a whole list.</summary>
[Template(Address)]
internal static class DailyTasksRewardScreen
{
    public const string Address = "Assets/GameAssets/Meta/DailyTasks/DailyTasksRewardScreen";

    private static SceneObject Build() => RewardPopupView.Build("DailyTasksRewardScreen", "ui/box_blue_open");
}
