using Game.Merge.Data;
using Game.Quests;
using Game.Quests.Tasks;

namespace Game.Merge;

/// <summary>What the board has to do with the player's quests.</summary>
public sealed partial class MergeBoardManager
{
    [Inject]
    private QuestManager QuestManager { get; set; } = null!;

    /// <summary>The tasks that merging helps with: they want items which don't come by themselves.</summary>
    public IEnumerable<IQuestTaskModel> GetFilteredQuests() => QuestManager.Quests
        .Where(quest => quest is { IsCompleted: false, Task.Config.Hidden: false } && WantsMergedItems(quest.Task))
        .Select(quest => quest.Task!);

    /// <summary>Marks what the present quests want.</summary>
    public void UpdateHighlightItemsForQuests() => QuestHintManager.UpdateHints();

    public bool IsHighlightItem(MergeItemRecord item) => QuestHintManager.IsItemHinted(item);

    private bool WantsMergedItems(IQuestTaskModel task) =>
        task is MergeFactoryCraftTaskModel || QuestManager.GetNeededItems(task).Any(pack => Config.GetItemLevel(pack.Reference) > 1);
}
