using Core.Common.Components;
using Core.Items;
using Engine.Ui;
using Game.Common;
using Game.FlyItems;
using Game.Items;

namespace Game.Rewards;

/// <summary>
/// The player's counters over a window that gives something, where those of the HUD would be. What the window gives flies
/// there, and they stay until all of it has landed.
/// </summary>
public sealed class RewardCounters : ComponentListener
{
    // A flight that is broken off never arrives.
    private const float LongestFlight = 3;

    private readonly List<Flow> _flights = [];
    private readonly List<FlyReactionBase> _reactions = [];
    private bool _isGiving;

    [Inject]
    private FlyItemsSystem FlyItemsSystem { get; set; } = null!;

    public static RewardCounters AddTo(Ui window) => TopBar.AddOver(window).Add<RewardCounters>();

    /// <summary>Lets the rewards be given at once, and ends when the player has seen them land.</summary>
    public async Flow Give(Action give)
    {
        _flights.Clear();
        _isGiving = true;
        give();
        _isGiving = false;
        await Flow.WhenAny(Flow.WhenAll(_flights), Flow.Delay(LongestFlight, DestroyToken));
    }

    /// <summary>The same for what has been the player's since the window opened.</summary>
    public Flow ShowGiven(IReadOnlyList<ConsumablePack> packs)
    {
        var given = new Transaction(packs, source: "", new AnchorContext().AddPacks(packs));
        return Give(() =>
        {
            FlyItemsSystem.OnTransaction(given);
            _reactions.ForEach(reaction => reaction.OnTransaction(given));
            OnTransaction(given);
        });
    }

    protected override void OnStart() => SceneObject.GetAllInChildren(_reactions);

    // After everyone else, who may still add flights to the transaction.
    [EventHandler(TransactionEvent.COMPLETE, Priority = int.MaxValue)]
    private void OnTransaction(Transaction transaction)
    {
        if (_isGiving)
        {
            _flights.AddRange(transaction.Packs.Select(pack => transaction.Context.GetAnimationSource(pack.Reference)));
        }
    }
}
