using Game.Merge.Data;
using Game.Quests;

namespace Game.Merge;

/// <summary>What the board has to do with the player's quests.</summary>
public sealed partial class MergeBoardManager
{
    [Inject]
    private QuestManager QuestManager { get; set; } = null!;

    /// <summary>The tasks that merging helps with: they want items which don't come by themselves.</summary>
    public IEnumerable<IQuestTaskModel> GetFilteredQuests() => QuestManager.Quests
        .Where(quest => !quest.IsCompleted && !quest.Task.Config.Hidden && WantsMergedItems(quest.Task))
        .Select(quest => quest.Task);

    public void UpdateHighlightItemsForQuests()
    {
        foreach (var item in Record.Board.Values)
        {
            UpdateHighlight(item);
        }
    }

    public bool IsHighlightItem(MergeItemRecord item) => QuestHintManager.IsItemHinted(item);

    private bool WantsMergedItems(IQuestTaskModel task) =>
        QuestManager.GetQuestRequirements(task).Any(pack => Config.GetItemLevel(pack.Reference) > 1);
}
