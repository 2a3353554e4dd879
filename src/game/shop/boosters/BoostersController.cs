using Core.Items;
using Game.Boosters.Events;

namespace Game.Boosters;

/// <summary>Takes boosters from the player's stock.</summary>
public sealed class BoostersController
{
    [Inject]
    private EventDispatcher Dispatcher { get; set; } = null!;

    [Inject]
    private BoostersItemProvider BoostersProvider { get; set; } = null!;

    /// <summary>One of them has gone onto the board. It still belongs to the player, so no transaction is made.</summary>
    public void ReduceBoosterAmount(ItemReference booster)
    {
        BoostersProvider.Apply(new ConsumablePack(booster, -1));
        Dispatcher.Dispatch(new BoosterItemEvent(BoosterItemEvent.REDUCED, booster));
    }
}
