/*
 * Turns an open quest task into what it still needs, choosing the answer by the objective
 * interface that the task implements.
 */
using Core.Items;

namespace Game.Quests;

/// <summary>Answers for the tasks that are about objects of the map, items or recipes.</summary>
public sealed class QuestRequirementsResolver : IQuestRequirementsResolver
{
    [Inject]
    private Deliveries Deliveries { get; set; } = null!;

    /// <summary>
    /// The first matching case wins, so a task that is both an entity and an item objective is
    /// answered as an entity one.
    /// </summary>
    public IQuestRequirements? Resolve(IQuestTaskModel task) => task switch
    {
        IQuestObjectiveEntity entity => Resolve(entity),
        IQuestObjectiveItem item => new QuestItemsRequirements([new ConsumablePack(item.ItemReference, item.GetTimesLeft())]),
        IQuestObjectiveRecipe recipe => new QuestItemsRequirements(Select(recipe.GetMissing())),
        _ => null,
    };

    private QuestEntityRequirements Resolve(IQuestObjectiveEntity task)
    {
        var entities = Deliveries.FindTargets(task);
        return new(entities, Select(Deliveries.GetMissing(entities, entities.Count)));
    }

    /// <summary>
    /// Drops packs of which nothing is missing, so the list may be empty. The item case above
    /// doesn't pass through here.
    /// </summary>
    private static List<ConsumablePack> Select(IEnumerable<ConsumablePack> missing) => [.. missing.Where(pack => pack.Amount > 0)];
}
