using Core.Items;
using Game.Crafting.Events;
using Game.DailyTasks.Config;
using Game.DailyTasks.Records;
using Game.Merge.Configs;

namespace Game.DailyTasks.DailyTasks;

/// <summary>Counts how much of some items the player makes in workshops.</summary>
public abstract class CraftDailyTaskModel(DailyTaskRecord record, DailyTaskConfig config) : DailyTaskModel(record, config)
{
    protected abstract bool IsMeant(ItemReference product);

    [EventHandler(CraftEvent.COMPLETED)]
    private void OnCrafted(IPack product)
    {
        if (product is ConsumablePack pack && IsMeant(pack.Reference) && CheckGameState())
        {
            AddProgress(pack.Amount);
        }
    }
}

/// <summary>Counts what the player makes of one item.</summary>
public sealed class ProduceItemsDailyTaskModel(DailyTaskRecord record, DailyTaskConfig config, ItemReference itemReference)
    : CraftDailyTaskModel(record, config)
{
    protected override bool IsMeant(ItemReference product) => product.Equals(itemReference);
}

/// <summary>Counts the lootboxes that the player makes.</summary>
public sealed class ProduceLootBoxDailyTaskModel(DailyTaskRecord record, DailyTaskConfig config) : CraftDailyTaskModel(record, config)
{
    [Inject]
    private LootboxGlobalConfig LootBoxGlobalConfig { get; set; } = null!;

    protected override bool IsMeant(ItemReference product) => LootBoxGlobalConfig.HasLootbox(product);
}
