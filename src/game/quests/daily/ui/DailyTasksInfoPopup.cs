/*
 * Ties a window model without data of its own to the popup built for its address. Build only
 * passes a title key and three pairs of icon and text key to InfoWindow.
 */
using Core.UI.Components.Window;
using Engine.Assets;

namespace Game.DailyTasks.UI;

public sealed class DailyTasksInfoPopupModel() : WindowModel(Address)
{
    public const string Address = "Assets/GameAssets/Meta/DailyTasks/DailyTasksInfoPopup";
}

/// <summary>Explains daily tasks and the streak.</summary>
[Template(DailyTasksInfoPopupModel.Address)]
public sealed class DailyTasksInfoPopup : InfoWindow<DailyTasksInfoPopupModel>
{
    private static SceneObject Build() => Build<DailyTasksInfoPopup>(
        "dailytasks.info.title",
        ("ui/icon_daily", "dailytasks.info.list"),
        ("ui/icon_streak", "dailytasks.info.streak"),
        ("ui/icon_time", "dailytasks.info.day"));
}
