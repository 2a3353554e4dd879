/*
 * Picks among groups of tables and passes the call down: ResolveLoot lets LootExtensions choose
 * from the list, then asks only the chosen groups for packs. The queries in the base class go over
 * all groups without dice, so they also name loot that a given roll leaves out.
 */
using Core.Items;

namespace Game.Items;

/// <summary>A table of groups.</summary>
public abstract class BaseLootGroups : ILootContainer
{
    public abstract IEnumerable<BaseLootGroup> Groups { get; }

    public abstract IEnumerable<IPack> ResolveLoot();

    public bool Contains(ItemReference item) => Groups.Any(group => group.Contains(item));

    public IEnumerable<ItemReference> GetAllItems() => Groups.SelectMany(group => group.GetAllItems());

    public IEnumerable<ConsumablePack> GetLootDump() => Groups.SelectMany(group => group.GetLootDump());
}

/// <summary>Gives each group by its own chance.</summary>
public sealed class ProbableLootGroups : BaseLootGroups
{
    private readonly List<ProbableLootGroup> _groups = [];

    public override IEnumerable<BaseLootGroup> Groups => _groups;

    public override IEnumerable<IPack> ResolveLoot() => [.. _groups.Resolve().SelectMany(group => group.ResolveLoot())];
}

/// <summary>Gives one group by weight, or nothing.</summary>
public sealed class WeightedLootGroups : BaseLootGroups
{
    private readonly float _noneWeight;
    private readonly List<WeightedLootGroup> _groups = [];

    public override IEnumerable<BaseLootGroup> Groups => _groups;

    /// <summary>
    /// With _noneWeight 1 and groups of weight 1 and 2, the draw runs from 0 to 4: up to 1 gives
    /// nothing, up to 2 the first group, above that the second.
    /// </summary>
    public override IEnumerable<IPack> ResolveLoot() => _groups.Resolve(_noneWeight)?.ResolveLoot() ?? [];
}
