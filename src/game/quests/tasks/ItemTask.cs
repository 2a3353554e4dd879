/*
 * Holds what tasks about getting an item share: a config with item and count, and a model that is
 * done when CurrentCount reaches Config.Count. Subclasses supply CurrentCount and call Check from
 * their own item events, as nothing here listens for changes. Search looks for a target on the map
 * or for the item.
 */
using Core.Common.Collections;
using Core.Items;
using Engine.Assets;
using Game.Expedition.Search.Model;
using Game.Expedition.Search.Strategy;
using Game.Search;
using Game.Search.Strategy;
using Game.Tags;

namespace Game.Quests.Tasks;

/// <summary>A task that is done by getting an item, for those who give it to the player.</summary>
public interface IExpeditionItemTaskModel
{
    ItemReference Reference { get; }

    int Count { get; }
}

public abstract class ItemTaskConfig : QuestTaskConfig, IExpeditionItemTaskModel
{
    [Needed]
    private readonly ItemReference _reference = ItemReference.None;
    [RangeLimit(1)]
    private readonly int _count;
    private readonly ITagSelector? _searchSelector;

    public ItemReference Reference => _reference;

    public int Count => _count;

    /// <summary>What on the map the player had better turn to; without it, whatever gives the item.</summary>
    public ITagSelector? SearchSelector => _searchSelector;
}

public abstract class ItemTaskModel<TConfig>(QuestReference reference, TConfig config, QuestTaskRecord record)
    : QuestTaskModel<TConfig, QuestTaskRecord>(reference, config, record), IQuestObjectiveCount, IQuestObjectiveItem, IQuestObjectiveSearch
    where TConfig : ItemTaskConfig
{
    /// <summary>
    /// ItemAddedTaskModel takes this from the gains summed in the record, ItemCountTaskModel from
    /// the amount held now. Both return Config.Count once Record.Complete is set, so IsDone stays
    /// true after the items are spent.
    /// </summary>
    public abstract int CurrentCount { get; }

    public int TargetCount => Config.Count;

    public ItemReference ItemReference => Config.Reference;

    protected override bool IsDone => CurrentCount >= Config.Count;

    [Inject]
    private SearchService SearchService { get; set; } = null!;

    public void Search()
    {
        // A SearchSelector takes precedence over the item.
        if (Config.SearchSelector is { } selector)
        {
            SearchService.Search<SearchEntityByTagSelectorStrategy>(new TagSelectorSearchModel(selector));
        }
        else
        {
            SearchService.Search<SearchQuestItemStrategy>(new ItemReferenceSearchModel(Config.Reference, self: false));
        }
    }
}
