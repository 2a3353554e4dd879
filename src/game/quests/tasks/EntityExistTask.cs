/*
 * Counts the entities on the map that match Selector and is done once there are Config.Count of
 * them. Injection calls Count for the first tally; later, entity events lead to Recount, which
 * counts afresh and then calls Check. The number lives in the model and not in the quest's record,
 * so it follows the map down as well as up.
 */
using Game.Expedition;
using Game.Expedition.Entities;
using Game.Expedition.Search.Model;
using Game.Expedition.Search.Strategy;
using Game.Search;
using Game.Tags;

namespace Game.Quests.Tasks;

/// <summary>So many objects are to stand on the map.</summary>
public sealed class EntityExistTaskConfig : EntityTaskConfig, ILocationEntityTask
{
    public override Type ModelType => typeof(EntityExistTaskModel);

    // The work is done on what becomes them.
    ITagSelector? ILocationEntityTask.Selector => SearchSelector ?? Selector;
}

public sealed class EntityExistTaskModel(QuestReference reference, EntityExistTaskConfig config, QuestTaskRecord record)
    : QuestTaskModel<EntityExistTaskConfig, QuestTaskRecord>(reference, config, record),
        IQuestObjectiveCount, IQuestObjectiveEntity, IQuestObjectiveSearchEntity, IQuestObjectiveSearch
{
    public int CurrentCount { get; private set; }

    public int TargetCount => Config.Count;

    public ITagSelector QuestObjectiveTagSelector => Config.Selector;

    public ITagSelector? QuestObjectiveSearchTagSelector => Config.SearchSelector;

    protected override bool IsDone => CurrentCount >= Config.Count;

    [Inject]
    private IExpeditionContext Context { get; set; } = null!;

    [Inject]
    private SearchService SearchService { get; set; } = null!;

    public void Search()
    {
        // Without a SearchSelector the call does nothing.
        if (Config.SearchSelector is { } selector)
        {
            SearchService.Search<SearchEntityByTagSelectorStrategy>(new TagSelectorSearchModel(selector));
        }
    }

    [Inject]
    private void Count() => CurrentCount = Context.CountEntities(Config.Selector);

    // One that goes has left the map only at the second of its events.
    [EventHandler(EntityEvent.CREATED)]
    [EventHandler(EntityEvent.REMOVED)]
    [EventHandler(EntityEvent.DESTROYED)]
    private void Recount(IEntity entity)
    {
        // Both selectors are asked, though Count looks at Selector alone: an entity that matches
        // SearchSelector may be what the wanted ones come from.
        if (Config.Selector.Match(entity.Tags) || Config.SearchSelector?.Match(entity.Tags) == true)
        {
            // IsDone reads the stored CurrentCount, so Count has to come before Check.
            Count();
            Check();
        }
    }
}
