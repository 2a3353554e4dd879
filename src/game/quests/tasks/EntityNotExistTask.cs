using Game.Expedition;
using Game.Expedition.Entities;
using Game.Expedition.Search.Model;
using Game.Expedition.Search.Strategy;
using Game.Search;
using Game.Tags;

namespace Game.Quests.Tasks;

/// <summary>All objects of a kind are to be gone from the map.</summary>
public sealed class EntityNotExistTaskConfig : EntityTaskConfig
{
    public override Type ModelType => typeof(EntityNotExistTaskModel);
}

public sealed class EntityNotExistTaskModel(QuestReference reference, EntityNotExistTaskConfig config, QuestTaskRecord record)
    : QuestTaskModel<EntityNotExistTaskConfig, QuestTaskRecord>(reference, config, record),
        IQuestObjectiveCount, IQuestObjectiveEntity, IQuestObjectiveSearch
{
    private int _entitiesLeftCount;

    public int CurrentCount => Math.Max(0, Config.Count - _entitiesLeftCount);

    public int TargetCount => Config.Count;

    public ITagSelector QuestObjectiveTagSelector => Config.Selector;

    protected override bool IsDone => _entitiesLeftCount < 1;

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
