/*
 * Makes waiting lootboxes countable and changeable as ordinary items, backed by the lootbox
 * record. Get reads the count and Check judges a change without making it. Apply repeats that
 * check, changes the record and only then raises LootboxUpdated, so listeners read the new count.
 */
using Core.Admin.Cheat;
using Core.Items;
using Game.Merge.Configs;

namespace Game.Merge;

/// <summary>Lets the whole game count, give and take the lootboxes that wait for a place on a board.</summary>
public sealed class LootboxItemProvider(MergeLootboxRecord lootboxRecord, LootboxGlobalConfig lootboxConfig, string locationId)
    : IItemProvider, IItemCheatProvider
{
    private readonly List<ItemReference> _items = lootboxConfig.Settings.Select(settings => settings.ItemReference).ToList();

    public event Action<ItemReference, int>? LootboxUpdated;

    public IEnumerable<ItemReference> Items => _items;

    public T Get<T>(ItemReference reference)
        where T : IPack => (T)Get(typeof(T), reference);

    public IPack Get(Type kind, ItemReference reference) => kind == typeof(ConsumablePack)
        ? new ConsumablePack(reference, lootboxRecord.CountItems(reference))
        : Pack.Nothing(kind, reference);

    /// <summary>
    /// Without negate, -2 is a removal and needs at least 2 waiting, while a gift of 3 needs at
    /// least -3 and so passes. With negate the amount is a price: 2 needs at least 2.
    /// </summary>
    public bool Check(IPack pack, bool negate) =>
        pack is ConsumablePack { Reference: var lootbox, Amount: var amount }
        && lootboxConfig.HasLootbox(lootbox)
        && lootboxRecord.CountItems(lootbox) >= (negate ? amount : -amount);

    public bool Apply(IPack pack)
    {
        if (pack is not ConsumablePack { Reference: var lootbox, Amount: var amount })
        {
            // A wrong kind of pack is a caller's error and throws; a lack of lootboxes only
            // returns false.
            throw new ArgumentException($"[LootboxItemProvider] Unsupported pack type passed: '{pack.GetType().Name}'");
        }

        if (!Check(pack, negate: false))
        {
            return false;
        }

        // Runs only for a removal: -2 removes two and then adds 0, while 3 skips the loop and adds
        // 3.
        for (var i = 0; i < -amount; i++)
        {
            lootboxRecord.Remove(lootbox);
        }

        lootboxRecord.Add(lootbox, Math.Max(0, amount));
        LootboxUpdated?.Invoke(lootbox, amount);
        return true;
    }

    public IEnumerable<CheatItem> Build(ItemManager manager) =>
        ItemCheats.Build($"Lootbox Items {locationId}", _items, manager);
}
