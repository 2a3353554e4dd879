/*
 * Registers the item providers of the merge locations and passes their changes on as game events.
 * On the SETUPED signal it walks through the location configs, initializes each merge record, and
 * registers a board provider and a lootbox provider with ItemManager. From then on the providers
 * call back: board changes leave through Tell as MergeItemRecordEvent, lootbox changes through
 * OnLootboxUpdated as LootboxEvent.
 */
using Core.Common;
using Core.Items;
using Core.PlayerProfile;
using Game.Location;
using Game.Merge.Configs;
using Game.Merge.Data;
using Game.Merge.Events;
using Game.Profile;

namespace Game.Merge;

/// <summary>
/// Makes the items of every location's board ordinary items, whichever location the player is in, and tells of their
/// changes.
/// </summary>
public sealed class MergeItemProviders
{
    [Inject]
    private ItemManager ItemManager { get; set; } = null!;

    [Inject]
    private LocationManager LocationManager { get; set; } = null!;

    [Inject]
    private EventDispatcher Dispatcher { get; set; } = null!;

    [Inject]
    private IProfileManager ProfileManager { get; set; } = null!;

    [Inject]
    private LootboxGlobalConfig LootboxConfig { get; set; } = null!;

    private MergeLootboxRecord LootboxRecord => ProfileManager.Get<MergeLootboxRecord>();

    private GameFeaturesRecord FeaturesRecord => ProfileManager.Get<GameFeaturesRecord>();

    [EventHandler(ApplicationEventSignal.SETUPED)]
    private void InitializeItemProviders()
    {
        foreach (var config in LocationManager.Configs)
        {
            // Locations without a merge model give null and are skipped.
            if (LocationManager.Get<IMergeExpeditionModel>(config.ID) is { } model)
            {
                InitializeItemProvider(model);
            }
        }
    }

    private void InitializeItemProvider(IMergeExpeditionModel model)
    {
        model.Record.MergeRecord.Initialize();
        // A board without chains gets no provider of its own, but its location still gets one for
        // lootboxes.
        if (model.Config.MergeBoard.Chains.Count > 0)
        {
            var board = new MergeItemProvider(model, LootboxConfig);
            board.ItemAdded += (item, delta) => Tell(MergeItemRecordEvent.ADDED, item, delta);
            board.ItemRemoved += (item, delta) => Tell(MergeItemRecordEvent.REMOVED, item, delta);
            board.StorageUpdated += (item, delta) => Tell(MergeItemRecordEvent.UPDATED, item, delta);
            ItemManager.Register(board);
        }

        // A profile that already holds lootboxes counts as unlocked, without an UNLOCKED event.
        // The |= keeps a flag that was set earlier, even when no lootbox waits now.
        FeaturesRecord.LootboxUnlocked |= LootboxRecord.Count > 0;
        var lootboxes = new LootboxItemProvider(LootboxRecord, LootboxConfig, model.Config.ID);
        lootboxes.LootboxUpdated += OnLootboxUpdated;
        ItemManager.Register(lootboxes);
    }

    private void Tell(string type, MergeItemRecord item, int delta) =>
        Dispatcher.Dispatch(new MergeItemRecordEvent(type, item, delta));

    private void OnLootboxUpdated(ItemReference reference, int delta)
    {
        // Only a gift can unlock, and only once. The flag is set before UNLOCKED goes out, so its
        // handlers already see it, and UPDATED follows in either case.
        if (delta > 0 && !FeaturesRecord.LootboxUnlocked)
        {
            FeaturesRecord.LootboxUnlocked = true;
            Dispatcher.Dispatch(new LootboxEvent(LootboxEvent.UNLOCKED));
        }

        Dispatcher.Dispatch(new LootboxEvent(LootboxEvent.UPDATED, reference, delta));
    }
}
