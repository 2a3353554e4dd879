using Core.Common.Collections;
using Core.Items;

namespace Game.Items;

/// <summary>Says what a source of rewards can give. Each roll is independent of all others.</summary>
public interface ILootContainer
{
    /// <summary>Rolls once; take the result once.</summary>
    IEnumerable<IPack> ResolveLoot();

    /// <summary>Whether a roll could give this item.</summary>
    bool Contains(ItemReference item);

    /// <summary>Everything that a roll could give.</summary>
    IEnumerable<ItemReference> GetAllItems();

    /// <summary>The most that a roll could give of each entry.</summary>
    IEnumerable<ConsumablePack> GetLootDump();
}

public interface ILootItem
{
    ItemReference ItemReference { get; }

    RangeInt AmountRange { get; }
}

/// <summary>Comes with a chance from 0 to 1.</summary>
public interface IProbable
{
    float Probability { get; }
}

/// <summary>Comes the more often, the more it weighs compared with the others.</summary>
public interface IWeighted
{
    float Weight { get; }
}
