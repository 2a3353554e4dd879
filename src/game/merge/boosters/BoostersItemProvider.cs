/*
 * Provides the stock of boosters, kept in the ItemProfile, and announces newly unlocked kinds. The
 * base class applies each pack, and Apply adds the unlocking step after it.
 */
using Core.Admin.Cheat;
using Core.Items;
using Core.PlayerProfile;
using Game.Boosters.Events;
using Game.Merge;
using Game.Profile;

namespace Game.Boosters;

/// <summary>Counts the boosters that the player has, and remembers which kinds there ever were.</summary>
public sealed class BoostersItemProvider : AbstractItemProvider, IItemCheatProvider
{
    public override ItemProfile Profile => ProfileManager.Get<ItemProfile>();

    /// <summary>
    /// Read from the config on each enumeration, so it follows the order of the configured list.
    /// </summary>
    public override IEnumerable<ItemReference> Items => Config.Boosters.Select(booster => booster.Item);

    [Inject]
    private BoostersConfig Config { get; set; } = null!;

    [Inject]
    private IProfileManager ProfileManager { get; set; } = null!;

    [Inject]
    private EventDispatcher Dispatcher { get; set; } = null!;

    public override bool Apply(IPack pack)
    {
        // A pack that the base refuses must not unlock anything.
        if (!base.Apply(pack))
        {
            return false;
        }

        // Only a gain can unlock. The -1 of a booster placed on the board stops at the amount
        // test, so UnlockBooster isn't called for it.
        if (pack is ConsumablePack { Amount: > 0 } && ProfileManager.Get<GameFeaturesRecord>().UnlockBooster(pack.Reference))
        {
            Dispatcher.Dispatch(new BoostersEvent(BoostersEvent.UNLOCKED, pack.Reference));
        }

        return true;
    }

    public IEnumerable<CheatItem> Build(ItemManager manager) => ItemCheats.Build("Boosters", [.. Items], manager);
}
