using Core.Items;

namespace Game.Quests;

/// <summary>Holds the quests of the location.</summary>
public sealed class QuestManager
{
    private readonly List<QuestModel> _quests = [];

    public IReadOnlyList<QuestModel> Quests => _quests;

    public void Add(QuestModel quest) => _quests.Add(quest);

    /// <summary>The items that a task needs for one time; none when it needs no items.</summary>
    public IReadOnlyList<ConsumablePack> GetQuestRequirements(IQuestTaskModel task) => task switch
    {
        IQuestObjectiveRecipe recipe => recipe.Cost,
        IQuestObjectiveItem item => [new ConsumablePack(item.ItemReference, 1)],
        _ => [],
    };
}
