using Core.Common.Collections;
using Core.Items;
using Engine.Assets;
using Game.Expedition.Search.Model;
using Game.Search;
using Game.Search.Strategy;

namespace Game.Quests.Tasks;

/// <summary>The player is to have so many of an item at once.</summary>
public sealed class ItemCountTaskConfig : QuestTaskConfig, IExpeditionItemTaskModel
{
    [Needed]
    private readonly ItemReference _reference = ItemReference.None;
    [RangeLimit(1)]
    private readonly int _count;

    public ItemReference Reference => _reference;

    public int Count => _count;

    public override Type ModelType => typeof(ItemCountTaskModel);
}

public sealed class ItemCountTaskModel(QuestReference reference, ItemCountTaskConfig config, QuestTaskRecord record)
    : QuestTaskModel<ItemCountTaskConfig, QuestTaskRecord>(reference, config, record),
        IQuestObjectiveCount, IQuestObjectiveItem, IQuestObjectiveSearch
{
    // Once there were enough, they may be spent.
    public int CurrentCount => Record.Complete ? Config.Count : ItemManager.Get<ConsumablePack>(Config.Reference).Amount;

    public int TargetCount => Config.Count;

    public ItemReference ItemReference => Config.Reference;

    protected override bool IsDone => CurrentCount >= Config.Count;

    [Inject]
    private SearchService SearchService { get; set; } = null!;

    public void Search() => SearchService.Search<SearchQuestItemStrategy>(new ItemReferenceSearchModel(Config.Reference, self: false));

    [EventHandler(ItemEvent.CHANGE)]
    private void OnItemChange(ItemReference item)
    {
        if (item.Equals(Config.Reference))
        {
            Check();
        }
    }
}
