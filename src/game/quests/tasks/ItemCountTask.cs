using Core.Items;

namespace Game.Quests.Tasks;

/// <summary>The player is to have so many of an item at once.</summary>
public sealed class ItemCountTaskConfig : ItemTaskConfig
{
    public override Type ModelType => typeof(ItemCountTaskModel);
}

public sealed class ItemCountTaskModel(QuestReference reference, ItemCountTaskConfig config, QuestTaskRecord record)
    : ItemTaskModel<ItemCountTaskConfig>(reference, config, record)
{
    // Once there were enough, they may be spent.
    public override int CurrentCount => Record.Complete ? Config.Count : ItemManager.Get<ConsumablePack>(Config.Reference).Amount;

    [EventHandler(ItemEvent.CHANGE)]
    private void OnItemChange(ItemReference item)
    {
        if (item.Equals(Config.Reference))
        {
            Check();
        }
    }
}
