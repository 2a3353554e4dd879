/*
 * Compares an item's pack before and after a change and adds the drop to the progress: 50 going to
 * 42 counts 8. Gains, other items and packs that aren't consumable add nothing.
 */
using Core.Items;
using Game.DailyTasks.Config;
using Game.DailyTasks.Records;

namespace Game.DailyTasks.DailyTasks;

/// <summary>Counts how much of an item the player spends.</summary>
public sealed class SpendItemDailyTaskModel(DailyTaskRecord record, DailyTaskConfig config, ItemReference itemReference)
    : DailyTaskModel(record, config)
{
    [EventHandler(ItemEvent.CHANGE)]
    private void OnItemChange(IPack origin, IPack result)
    {
        if (origin is ConsumablePack before && result is ConsumablePack after
            && after.Amount < before.Amount && before.Reference.Equals(itemReference) && CheckGameState())
        {
            AddProgress(before.Amount - after.Amount);
        }
    }
}
