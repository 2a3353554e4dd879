using Core.Items;
using Game.Expedition;
using Game.Expedition.Entities;
using Game.Tags;

namespace Game.Quests;

/// <summary>Answers for the tasks that are about objects of the map, items or recipes.</summary>
public sealed class QuestRequirementsResolver : IQuestRequirementsResolver
{
    [Inject]
    private IExpeditionContext Context { get; set; } = null!;

    [Inject]
    private Deliveries Deliveries { get; set; } = null!;

    public IQuestRequirements? Resolve(IQuestTaskModel task)
    {
        var times = task is IQuestObjectiveCount count ? count.TargetCount - count.CurrentCount : 1;
        return task switch
        {
            IQuestObjectiveEntity entity => Resolve(entity, times),
            IQuestObjectiveItem item => new QuestItemsRequirements([new ConsumablePack(item.ItemReference, times)]),
            IQuestObjectiveRecipe recipe => new QuestItemsRequirements(
                [.. recipe.Cost.Select(pack => new ConsumablePack(pack.Reference, pack.Amount * times))]),
            _ => null,
        };
    }

    private QuestEntityRequirements Resolve(IQuestObjectiveEntity task, int times)
    {
        var entities = Choose(task.QuestObjectiveTagSelector, times);
        if (entities.Count == 0 && task is IQuestObjectiveSearchEntity search)
        {
            entities = Choose(search.QuestObjectiveSearchTagSelector, times);
        }

        return new(entities, [.. Deliveries.GetMissing(entities, times).Where(pack => pack.Amount > 0)]);
    }

    /// <summary>Those that the player has begun with come first.</summary>
    private List<IEntity> Choose(ITagSelector? selector, int times) => selector is null || times <= 0
        ? []
        : [.. Context.Model!.Map!.GetEntities(selector, isReachable: false).OrderByCollectedItems(Context).Take(times)];
}
