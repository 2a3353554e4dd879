/*
 * Turns lists of single items into packs: each kind chooses its entries in its own way, then
 * LootExtensions.Resolve draws an amount for each chosen one. The queries in the base class read
 * Items, which the derived classes return from their own lists, and use no dice. ResolveLoot
 * builds its result at once, so going over one result twice doesn't roll again.
 */
using Core.Items;

namespace Game.Items;

/// <summary>A table of single items.</summary>
public abstract class BaseLootItems : ILootContainer
{
    public abstract IReadOnlyList<LootItem> Items { get; }

    public abstract IEnumerable<IPack> ResolveLoot();

    public bool Contains(ItemReference item) => Items.Any(entry => entry.ItemReference.Equals(item));

    public IEnumerable<ItemReference> GetAllItems() => Items.Select(entry => entry.ItemReference);

    /// <summary>
    /// Chance and weight are left out of account, so this lists the highest amount of each entry,
    /// not what one roll gives.
    /// </summary>
    public IEnumerable<ConsumablePack> GetLootDump() =>
        Items.Select(entry => new ConsumablePack(entry.ItemReference, entry.AmountRange.To));
}

/// <summary>Gives every item.</summary>
public sealed class FixedLootItems : BaseLootItems
{
    private readonly List<LootItem> _items = [];

    public override IReadOnlyList<LootItem> Items => _items;

    public override IEnumerable<IPack> ResolveLoot() => [.. _items.Select(LootExtensions.Resolve)];
}

/// <summary>Gives each item by its own chance.</summary>
public sealed class ProbableLootItems : BaseLootItems
{
    private readonly List<ProbableLootItem> _items = [];

    public override IReadOnlyList<LootItem> Items => _items;

    public override IEnumerable<IPack> ResolveLoot() => [.. _items.Resolve().Select(LootExtensions.Resolve)];
}

/// <summary>Gives one item by weight, or nothing.</summary>
public sealed class WeightedLootItems : BaseLootItems
{
    private readonly float _noneWeight;
    private readonly List<WeightedLootItem> _items = [];

    public override IReadOnlyList<LootItem> Items => _items;

    /// <summary>
    /// An empty list gives nothing when _noneWeight is above 0, but throws when it is 0.
    /// </summary>
    public override IEnumerable<IPack> ResolveLoot() =>
        _items.Resolve(_noneWeight) is { } item ? [item.Resolve()] : [];
}
