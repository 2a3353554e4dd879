using Core.Items;
using Core.UI.Components.HUD;
using Game.Items;

namespace Game.Rewards;

/// <summary>
/// Gives rewards before the player's eyes. A window for which the HUD has made room calls it back with this when it closes,
/// so that everything flies to the counters that stay; over the merge board those of the board are there all the time.
/// </summary>
public sealed class RewardHandover
{
    // Only while something is being given.
    private List<Transaction>? _given;

    [Inject]
    private EventDispatcher Dispatcher { get; set; } = null!;

    /// <summary>Lets the rewards be given at once, and ends when the player has seen them land.</summary>
    public Flow Give(Action give)
    {
        Dispatcher.Dispatch(new HUDEvent(HUDEvent.SHOW));
        List<Transaction> given = _given = [];
        give();
        _given = null;
        return Flow.WhenAll(given.Select(transaction => transaction.Landing()));
    }

    /// <summary>Lets fly what has been the player's since the window opened, from its picture there unless the context says otherwise.</summary>
    public void Show(IReadOnlyList<ConsumablePack> packs, TransactionContext? context = null) => Dispatcher.Dispatch(new TransactionEvent(
        new Transaction(packs, source: "", context ?? new AnchorContext().AddPacks(packs)), TransactionEvent.SHOW));

    [EventHandler(TransactionEvent.COMPLETE)]
    [EventHandler(TransactionEvent.SHOW)]
    private void OnTransaction(Transaction transaction) => _given?.Add(transaction);
}
