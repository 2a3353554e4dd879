using Core.Items;

namespace Game.Quests.Tasks;

/// <summary>The player is to get so many of an item, and may spend them.</summary>
public sealed class ItemAddedTaskConfig : ItemTaskConfig
{
    public override Type ModelType => typeof(ItemAddedTaskModel);
}

public sealed class ItemAddedTaskModel(QuestReference reference, ItemAddedTaskConfig config, QuestTaskRecord record)
    : ItemTaskModel<ItemAddedTaskConfig>(reference, config, record)
{
    // Whoever had enough when fewer were wanted has enough.
    public override int CurrentCount => Record.Complete ? Config.Count : Math.Min(Record.Progress, Config.Count);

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
