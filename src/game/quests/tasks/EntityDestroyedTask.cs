/*
 * Counts the matching objects that leave the map, in two stages. REMOVED raises the saved progress
 * and puts the entity into _going; DESTROYED takes it out again and checks whether the task is
 * done. So the count that is shown follows what the player sees, while the saved one is ahead.
 */
using Core.Common.Collections;
using Game.Expedition;
using Game.Expedition.Entities;
using Game.Expedition.Features.Interaction;
using Game.Expedition.Maps;
using Game.Expedition.Search.Model;
using Game.Expedition.Search.Strategy;
using Game.Search;
using Game.Tags;

namespace Game.Quests.Tasks;

/// <summary>So many objects are to go, counted from the quest's beginning, or all that are left by then.</summary>
public sealed class EntityDestroyedTaskConfig : QuestTaskConfig, ILocationEntityTask
{
    private readonly ITagSelector? _selector;
    [RangeLimit(1)]
    private readonly int _count;

    /// <summary>Without it any object counts.</summary>
    public ITagSelector? Selector => _selector;

    public int Count => _count;

    public override Type ModelType => typeof(EntityDestroyedTaskModel);
}

public sealed class EntityDestroyedTaskModel(QuestReference reference, EntityDestroyedTaskConfig config, QuestTaskRecord record)
    : QuestTaskModel<EntityDestroyedTaskConfig, QuestTaskRecord>(reference, config, record),
        IQuestObjectiveCount, IQuestObjectiveEntity, IQuestObjectiveSearch
{
    // Counted and saved already, but still to be seen.
    private readonly HashSet<IEntity> _going = [];

    /// <summary>
    /// With a progress of 3 and one object still going, this gives 2. A complete task gives the
    /// full Count, even if it ended early because nothing was left.
    /// </summary>
    public int CurrentCount => Record.Complete ? Config.Count : Record.Progress - _going.Count;

    public int TargetCount => Config.Count;

    public ITagSelector? QuestObjectiveTagSelector => Config.Selector;

    /// <summary>
    /// The second half lets the task end when Count is higher than what the map can still offer.
    /// </summary>
    protected override bool IsDone => CurrentCount >= Config.Count || !Context.Model!.Map!.Entities.Any(CanGo);

    [Inject]
    private IExpeditionContext Context { get; set; } = null!;

    [Inject]
    private SearchService SearchService { get; set; } = null!;

    public void Search()
    {
        // Without a selector there are no tags to search by, so nothing happens.
        if (Config.Selector is { } selector)
        {
            SearchService.Search<SearchEntityByTagSelectorStrategy>(new TagSelectorSearchModel(selector));
        }
    }

    [EventHandler(EntityEvent.REMOVED)]
    private void Count(IEntity entity)
    {
        if (Matches(entity))
        {
            Record.Progress++;
            _going.Add(entity);
        }
    }

    [EventHandler(EntityEvent.DESTROYED)]
    private void OnDestroyed(IEntity entity)
    {
        // It may have been on its way out before the quest began.
        if (_going.Remove(entity) || Matches(entity))
        {
            Check();
        }
    }

    /// <summary>
    /// Goes through the forms that MapLife lists for the entity. One and the same form must both
    /// match and be able to go.
    /// </summary>
    private bool CanGo(IEntity entity) => MapLife.Of(entity).Forms.Any(form => !form.Kind.Stays() && form.Matches(Config.Selector));

    private bool Matches(IEntity entity) => Config.Selector?.Match(entity.Tags) ?? true;
}
