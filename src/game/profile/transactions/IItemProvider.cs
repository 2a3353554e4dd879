using Core.Admin.Cheat;

namespace Core.Items;

/// <summary>Owns the amounts of some items. Only the <see cref="ItemManager"/> changes them through it.</summary>
public interface IItemProvider
{
    IEnumerable<ItemReference>? Items { get; }

    T Get<T>(ItemReference reference)
        where T : IPack;

    IPack Get(Type kind, ItemReference reference);

    /// <summary>Whether the pack could be applied, or taken away when negated.</summary>
    bool Check(IPack pack, bool negate);

    /// <summary>
    /// Whether all these packs could be applied one after the other. Say so here when they share something, such as
    /// free places; by themselves each may fit.
    /// </summary>
    bool Check(IReadOnlyList<IPack> packs, bool negate) => packs.All(pack => Check(pack, negate));

    bool Apply(IPack pack);
}

/// <summary>An owner of items with entries in the developer menu.</summary>
public interface IItemCheatProvider
{
    IEnumerable<CheatItem> Build(ItemManager manager);
}
