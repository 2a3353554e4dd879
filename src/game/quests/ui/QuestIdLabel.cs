using Core.Common;
using Engine.Files;
using Engine.Text;

namespace Game.Quests.UI;

/// <summary>Shows developers the name of a quest, for as long as they want to see it.</summary>
public sealed class QuestIdLabel : Component
{
    public void SetQuest(QuestReference quest)
    {
        SceneObject.Get<Label>()!.Text = quest.AssetName;
        SceneObject.SetActive(Constants.Admin && Preferences.Current.GetInt(QuestConstants.DEBUG) == 1);
    }

    [EventHandler(QuestEventSignal.SHOW_IDS)]
    private void Show() => SceneObject.SetActive(true);

    [EventHandler(QuestEventSignal.HIDE_IDS)]
    private void Hide() => SceneObject.SetActive(false);
}
