using Core.Common.Collections;
using Core.Items;
using Engine.Assets;
using Game.Expedition.Search.Model;
using Game.Search;
using Game.Search.Strategy;

namespace Game.Quests.Tasks;

/// <summary>The player is to get so many of an item, and may spend them.</summary>
public sealed class ItemAddedTaskConfig : QuestTaskConfig, IExpeditionItemTaskModel
{
    [Needed]
    private readonly ItemReference _reference = ItemReference.None;
    [RangeLimit(1)]
    private readonly int _count;

    public ItemReference Reference => _reference;

    public int Count => _count;

    public override Type ModelType => typeof(ItemAddedTaskModel);
}

public sealed class ItemAddedTaskModel(QuestReference reference, ItemAddedTaskConfig config, QuestTaskRecord record)
    : QuestTaskModel<ItemAddedTaskConfig, QuestTaskRecord>(reference, config, record),
        IQuestObjectiveCount, IQuestObjectiveItem, IQuestObjectiveSearch
{
    public int CurrentCount => Math.Min(Record.Progress, Config.Count);

    public int TargetCount => Config.Count;

    public ItemReference ItemReference => Config.Reference;

    protected override bool IsDone => Record.Progress >= Config.Count;

    [Inject]
    private SearchService SearchService { get; set; } = null!;

    public void Search() => SearchService.Search<SearchQuestItemStrategy>(new ItemReferenceSearchModel(Config.Reference, self: false));

    [EventHandler(ItemEvent.CHANGE)]
    private void OnItemChange(IPack origin, IPack? result, bool isRestored)
    {
        if (!isRestored
            && origin.Reference.Equals(Config.Reference)
            && (origin, result) is (ConsumablePack before, ConsumablePack after)
            && after.Amount > before.Amount)
        {
            Record.Progress += after.Amount - before.Amount;
            Check();
        }
    }
}
