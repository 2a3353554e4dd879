using Core.Items;

namespace Game.Items;

/// <summary>The dice of the loot tables, and what several tables give together.</summary>
public static class LootExtensions
{
    /// <summary>A pack of the item with an amount from its range.</summary>
    public static ConsumablePack Resolve(this ILootItem item) => new(item.ItemReference, item.AmountRange.Random());

    public static List<IPack> Resolve(this IEnumerable<ILootContainer> containers) =>
        [.. containers.SelectMany(container => container.ResolveLoot())];

    public static bool Contains(this IEnumerable<ILootContainer> containers, ItemReference item) =>
        containers.Any(container => container.Contains(item));

    public static IEnumerable<ItemReference> GetAllItems(this IEnumerable<ILootContainer> containers) =>
        containers.SelectMany(container => container.GetAllItems());

    public static IEnumerable<ConsumablePack> GetLootDump(this IEnumerable<ILootContainer> containers) =>
        containers.SelectMany(container => container.GetLootDump());

    /// <summary>The packs of the entries that come this time.</summary>
    public static List<IPack> Resolve(this IEnumerable<Loot> loot) =>
        [.. loot.Where(entry => !entry.Empty).Select(entry => entry.Pack!)];

    /// <summary>The entries that come this time, each by its own chance.</summary>
    public static List<T> Resolve<T>(this IEnumerable<T> entries)
        where T : IProbable => [.. entries.Where(entry => Roll(entry.Probability))];

    /// <summary>One entry by weight, or null by the weight of nothing.</summary>
    public static T? Resolve<T>(this IReadOnlyList<T> entries, float noneWeight)
        where T : class, IWeighted
    {
        var place = Rng.Range(0, entries.Sum(entry => entry.Weight) + noneWeight);
        if (noneWeight > 0 && place <= noneWeight)
        {
            return null;
        }

        place -= noneWeight;
        foreach (var entry in entries)
        {
            if (place <= entry.Weight)
            {
                return entry;
            }

            place -= entry.Weight;
        }

        return entries.Count > 0
            ? entries[^1]
            : throw new InvalidOperationException("A loot table without entries has nothing to give");
    }

    /// <summary>Whether something of this probability happens this time.</summary>
    public static bool Roll(float probability) => Rng.Value <= probability;
}
