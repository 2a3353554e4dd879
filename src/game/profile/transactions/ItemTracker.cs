/*
 * Turns completed transactions into analytics. A COMPLETE event leads to TrackTransaction, which
 * logs one event per non-empty pack through Track, then refreshes the coin and energy parameters
 * if the transaction touched them. A loaded profile sets the same two parameters. It keeps no
 * state between calls; balances are read from ItemManager.
 */
using Core.Analytics;
using Core.Items;
using Core.PlayerProfile;

namespace Game.Module.Items;

/// <summary>
/// Reports every change of the player's items. The merge board changes its items itself and reports them here too.
/// </summary>
public sealed class ItemTracker
{
    [Inject]
    private ItemManager ItemManager { get; set; } = null!;

    [Inject]
    private PlayerItems ItemConfig { get; set; } = null!;

    [Inject]
    private KTS KTS { get; set; } = null!;

    [EventHandler(TransactionEvent.COMPLETE)]
    public void TrackTransaction(Transaction transaction)
    {
        foreach (var pack in transaction.Packs.Where(pack => !pack.Empty))
        {
            Track(transaction, pack);
        }

        // Asked of the transaction as a whole, so several coin packs still send the balance once.
        if (transaction.Packs.Any(pack => pack.Reference.Equals(ItemConfig.Coin)))
        {
            TrackBalance("global_coins", ItemConfig.Coin);
        }

        if (transaction.Packs.Any(pack => pack.Reference.Equals(ItemConfig.Energy)))
        {
            TrackBalance("global_energy", ItemConfig.Energy);
        }
    }

    /// <summary>
    /// Without this, both parameters would stay unset until the first transaction with coins or
    /// energy.
    /// </summary>
    [EventHandler(ProfileEventSignal.LOADED)]
    private void TrackBalances()
    {
        TrackBalance("global_coins", ItemConfig.Coin);
        TrackBalance("global_energy", ItemConfig.Energy);
    }

    private void Track(Transaction transaction, IPack pack)
    {
        // The pack's type picks the event name and the property that differs. A ConsumablePack of
        // -50 coins gives consumable_coin_spend with amount 50: the sign moves into the name. The
        // cast to object gives the arms a common tuple type. An unlisted pack type throws, so a
        // new one needs its own arm.
        var (name, key, value) = pack switch
        {
            TransientPack transient => ($"transient_item_{DirectionOf(transient.Amount)}", "amount", Math.Abs(transient.Amount)),
            ConsumablePack consumable =>
                ($"consumable_{KindOf(pack.Reference)}_{DirectionOf(consumable.Amount)}", "amount", Math.Abs(consumable.Amount)),
            PermanentPack permanent => ("permanent", "status", (object)permanent.Status.ToString()),
            UnlimitedPack unlimited => ("unlimited", "period", unlimited.Period),
            _ => throw new ArgumentOutOfRangeException(nameof(pack), pack, null),
        };
        KTS.LogEvent(name, new OrderedDictionary<string, object?>
        {
            ["payload"] = transaction.Payload,
            ["item"] = pack.Reference,
            ["item_name"] = ItemManager.Transcribe(pack.Reference),
            [key] = value,
            ["source"] = transaction.Source,
        });
    }

    private string KindOf(ItemReference item) =>
        item.Equals(ItemConfig.Experience) ? "experience"
        : item.Equals(ItemConfig.MetaEnergy) ? "meta_energy"
        : item.Equals(ItemConfig.Energy) ? "energy"
        : item.Equals(ItemConfig.Coin) ? "coin"
        : "item";

    /// <summary>
    /// Sends the total that ItemManager holds at this moment, not the change.
    /// </summary>
    private void TrackBalance(string parameter, ItemReference item) =>
        KTS.SetParameter(parameter, ItemManager.Get<ConsumablePack>(item).Amount);

    private static string DirectionOf(int amount) => amount > 0 ? "hoard" : "spend";
}
