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

/// <summary>What the player gets on the last day of a streak, out of a box in the colour of that day.</summary>
[Template(Address)]
internal static class LastDayRewardScreen
{
    public const string Address = "Assets/GameAssets/Meta/DailyTasks/LastDayRewardScreen";

    private static SceneObject Build() => RewardPopupView.Build("DailyTasksRewardScreen", "ui/box_red_open");
}
