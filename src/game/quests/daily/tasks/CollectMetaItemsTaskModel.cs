/*
 * Listens for completed transactions, keeps those from production or resource exchange, and adds
 * what they brought to the progress, which AddProgress caps at the total.
 */
using Core.Items;
using Game.DailyTasks.Config;
using Game.DailyTasks.Records;
using GiverSource = Game.Expedition.Features.TransactionSource;

namespace Game.DailyTasks.DailyTasks;

/// <summary>Counts what things on the map make for the player or give in exchange, whatever it is.</summary>
public sealed class CollectMetaItemsTaskModel(DailyTaskRecord record, DailyTaskConfig config) : DailyTaskModel(record, config)
{
    private static readonly string[] s_validTransactionSources = [GiverSource.PRODUCTION, GiverSource.RESOURCE_EXCHANGE];

    [EventHandler(TransactionEvent.COMPLETE)]
    private void OnTransaction(Transaction transaction)
    {
        if (!s_validTransactionSources.Contains(transaction.Source))
        {
            return;
        }

        // Amounts of different items go into one sum, and what was paid is left out: packs of 5,
        // -3 and 2 count as 7.
        var amount = transaction.Packs.OfType<ConsumablePack>().Where(pack => pack.Amount > 0).Sum(pack => pack.Amount);
        if (amount > 0)
        {
            AddProgress(amount);
        }
    }
}
