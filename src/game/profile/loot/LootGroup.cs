/*
 * Gathers what nested tables give, with LootExtensions going over all held containers; the sealed
 * kinds add only the number by which a table of groups picks them.
 */
using Core.Common.Collections;
using Core.Items;

namespace Game.Items;

/// <summary>Tables that give together. They may hold groups again, to any depth.</summary>
public class BaseLootGroup
{
    private readonly List<ILootContainer> _containers = [];

    /// <summary>
    /// The group's own probability or weight plays no part here: the table that holds the group
    /// applies it before this call.
    /// </summary>
    public IEnumerable<IPack> ResolveLoot() => _containers.Resolve();

    public bool Contains(ItemReference item) => _containers.Contains(item);

    public IEnumerable<ItemReference> GetAllItems() => _containers.GetAllItems();

    public IEnumerable<ConsumablePack> GetLootDump() => _containers.GetLootDump();
}

public sealed class ProbableLootGroup : BaseLootGroup, IProbable
{
    [RangeLimit(0, 1)]
    private readonly float _probability = 1;

    public float Probability => _probability;
}

public sealed class WeightedLootGroup : BaseLootGroup, IWeighted
{
    private readonly float _weight = 1;

    public float Weight => _weight;
}
