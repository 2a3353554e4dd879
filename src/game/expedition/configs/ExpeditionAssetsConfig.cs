/*
 * Holds a location's starting objects and its quests, and serves as the quest database. Quests
 * exposes the very list that AddQuest and RemoveQuest change, so a reader sees later changes.
 */
using Engine.Assets;
using Game.Location;
using Game.Quests;

namespace Game.Expedition;

public class ExpeditionAssetsConfig : LocationAssetsConfig, IQuestsDatabase
{
    private readonly TextAsset? _content;
    private readonly List<QuestSettings> _quests = [];

    /// <summary>The objects that stand on the map at first, as JSON.</summary>
    public TextAsset? Content => _content;

    public IReadOnlyList<QuestSettings> Quests => _quests;

    string IQuestsDatabase.Name => AssetName;

    public void AddQuest(QuestSettings quest) => _quests.Add(quest);

    public void RemoveQuest(QuestSettings quest) => _quests.Remove(quest);
}
