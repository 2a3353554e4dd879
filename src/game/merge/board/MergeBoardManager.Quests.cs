using Core.Items;
using Game.Merge.Data;
using Game.Quests;
using Game.Quests.Tasks;

namespace Game.Merge;

/// <summary>What the board has to do with the player's quests.</summary>
public sealed partial class MergeBoardManager
{
    [Inject]
    private QuestManager QuestManager { get; set; } = null!;

    [Inject]
    private Deliveries Deliveries { get; set; } = null!;

    /// <summary>The tasks that merging helps with: they want items which don't come by themselves.</summary>
    public IEnumerable<IQuestTaskModel> GetFilteredQuests() => QuestManager.Quests
        .Where(quest => quest is { IsCompleted: false, Task.Config.Hidden: false } && WantsMergedItems(quest.Task))
        .Select(quest => quest.Task!);

    /// <summary>Marks what the present quests want.</summary>
    public void UpdateHighlightItemsForQuests() => QuestHintManager.UpdateHints();

    public bool IsHighlightItem(MergeItemRecord item) => QuestHintManager.IsItemHinted(item);

    private bool WantsMergedItems(IQuestTaskModel task) => task switch
    {
        IQuestObjectiveEntity entity => Deliveries.GetMissing(entity).Any(IsToBeMerged),
        MergeFactoryCraftTaskModel => true,
        IQuestObjectiveItem item => IsMerged(item.ItemReference),
        IQuestObjectiveRecipe recipe => recipe.GetMissing().Any(IsToBeMerged),
        _ => false,
    };

    private bool IsToBeMerged(ConsumablePack missing) => missing.Amount > 0 && IsMerged(missing.Reference);

    private bool IsMerged(ItemReference item) => Config.GetItemLevel(item) > 1;
}
