/*
 * Turns a task into goals by the kind of its objective: entities and recipes list what they miss,
 * an item task its single item, others nothing.
 */
using Core.Items;
using Game.Quests;

namespace Game.Merge.UI;

/// <summary>Knows what the card of a quest asks for, and how much of it there is.</summary>
public sealed class MergeQuestGoals(Deliveries deliveries, ItemManager itemManager)
{
    public IReadOnlyList<MergeQuestGoalItemModel> Get(IQuestTaskModel task)
    {
        // A task without a count stands at 0 of 1, so its item isn't filled.
        var (current, target) = task is IQuestObjectiveCount count ? (count.CurrentCount, count.TargetCount) : (0, 1);
        return task switch
        {
            IQuestObjectiveEntity entity => [.. deliveries.GetMissing(entity).Select(pack => Create(task, pack))],
            IQuestObjectiveItem item => [new(task, item.ItemReference, current, target, current >= target)],
            IQuestObjectiveRecipe recipe => [.. recipe.GetMissing().Select(pack => Create(task, pack))],
            _ => [],
        };
    }

    /// <summary>
    /// An amount of 0 is a met need, shown as 0 of 0 without asking for the stock.
    /// </summary>
    private MergeQuestGoalItemModel Create(IQuestTaskModel task, ConsumablePack need) => new(
        task,
        need.Reference,
        need.Amount > 0 ? itemManager.Get<ConsumablePack>(need.Reference).Amount : 0,
        need.Amount,
        need.Amount == 0);
}
