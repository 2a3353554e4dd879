using Core.Common.Collections;
using Core.Items;
using Core.Localization;
using Engine.Assets;
using Game.Expedition.Features.Interaction;
using Game.Items;

namespace Game.Meta.Buildings;

/// <summary>Gives something for nothing every so often.</summary>
public sealed class FreeGenerator : ILootComponent, ILootItemsProvider, ILootDumper
{
    [Needed]
    private readonly List<ILootContainer> _loot = [];
    [LocalizationKey]
    private readonly string _notReadyNotificationKey = "";

    /// <summary>Seconds from one time to the next.</summary>
    [field: RangeLimit(1)]
    public long Duration { get; init; }

    /// <summary>What the player is told who comes too early.</summary>
    public string NotReadyNotificationKey => _notReadyNotificationKey;

    /// <summary>Whether the first time has come already.</summary>
    public bool StartFull { get; init; }

    public IEnumerable<IPack> ResolveLoot() => _loot.Resolve();

    public bool Contains(ItemReference item) => _loot.Contains(item);

    public IEnumerable<ItemReference> GetAllItems() => _loot.GetAllItems();

    public IEnumerable<ConsumablePack> GetLootDump() => _loot.GetLootDump();
}
