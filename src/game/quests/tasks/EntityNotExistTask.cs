/*
 * Watches how many entities matching Selector are left on the map and is done when no more than
 * MayStay remain. Count stores the number on injection, and Recount renews it before Check when a
 * matching entity is destroyed. CurrentCount turns it round into the number gone.
 */
using Core.Common.Collections;
using Game.Expedition;
using Game.Expedition.Entities;
using Game.Expedition.Search.Model;
using Game.Expedition.Search.Strategy;
using Game.Search;
using Game.Tags;

namespace Game.Quests.Tasks;

/// <summary>All objects of a kind are to be gone from the map, or all but some, whichever these are.</summary>
public sealed class EntityNotExistTaskConfig : EntityTaskConfig
{
    [RangeLimit(0)]
    private readonly int _mayStay;

    /// <summary>How many there are at first beyond those that have to go.</summary>
    public int MayStay => _mayStay;

    public override Type ModelType => typeof(EntityNotExistTaskModel);
}

public sealed class EntityNotExistTaskModel(QuestReference reference, EntityNotExistTaskConfig config, QuestTaskRecord record)
    : QuestTaskModel<EntityNotExistTaskConfig, QuestTaskRecord>(reference, config, record),
        IQuestObjectiveCount, IQuestObjectiveEntity, IQuestObjectiveSearch
{
    private int _entitiesLeftCount;

    /// <summary>
    /// With Count 5 and MayStay 2 there are seven at first: seven left give 0, four give 3, two
    /// give 5. The clamp keeps the result from falling below 0 when more than seven stand there,
    /// and from passing Count when fewer than MayStay are left.
    /// </summary>
    public int CurrentCount => Math.Clamp(Config.Count + Config.MayStay - _entitiesLeftCount, 0, Config.Count);

    public int TargetCount => Config.Count;

    public ITagSelector QuestObjectiveTagSelector => Config.Selector;

    protected override bool IsDone => _entitiesLeftCount <= Config.MayStay;

    [Inject]
    private IExpeditionContext Context { get; set; } = null!;

    [Inject]
    private SearchService SearchService { get; set; } = null!;

    public void Search() =>
        SearchService.Search<SearchEntityByTagSelectorStrategy>(new TagSelectorSearchModel(Config.SearchSelector ?? Config.Selector));

    [Inject]
    private void Count() => _entitiesLeftCount = Context.CountEntities(Config.Selector);

    [EventHandler(EntityEvent.DESTROYED)]
    private void Recount(IEntity entity)
    {
        if (Config.Selector.Match(entity.Tags))
        {
            Count();
            Check();
        }
    }
}
