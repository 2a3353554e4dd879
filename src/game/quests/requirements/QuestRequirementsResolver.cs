using Core.Items;
using Game.Expedition;
using Game.Expedition.Entities;

namespace Game.Quests;

/// <summary>Answers for the tasks that are about objects of the map, items or recipes.</summary>
public sealed class QuestRequirementsResolver : IQuestRequirementsResolver
{
    [Inject]
    private IExpeditionContext Context { get; set; } = null!;

    [Inject]
    private Deliveries Deliveries { get; set; } = null!;

    public IQuestRequirements? Resolve(IQuestTaskModel task) => task switch
    {
        IQuestObjectiveEntity entity => Resolve(entity),
        IQuestObjectiveItem item => new QuestItemsRequirements([new ConsumablePack(item.ItemReference, item.GetTimesLeft())]),
        IQuestObjectiveRecipe recipe => new QuestItemsRequirements([.. recipe.GetMissing().Where(pack => pack.Amount > 0)]),
        _ => null,
    };

    private QuestEntityRequirements Resolve(IQuestObjectiveEntity task)
    {
        // Those that the player has paid for or begun with come first.
        var times = task.GetTimesLeft();
        List<IEntity> entities =
            [.. task.FindTargets(Context.Model!.Map!).OrderByDescending(Deliveries.IsPaid).ThenByCollectedItems(Context).Take(times)];
        return new(entities, [.. Deliveries.GetMissing(entities, times).Where(pack => pack.Amount > 0)]);
    }
}
