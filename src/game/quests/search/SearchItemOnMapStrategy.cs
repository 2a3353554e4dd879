using Core.Items;

namespace Game.Search.Strategy;

/// <summary>Finds objects of the map that give an item, or one from which it can be merged.</summary>
public abstract class SearchItemOnMapStrategy : SearchStrategy<ItemReferenceSearchModel>;

/// <summary>An item that somebody needs.</summary>
public sealed class ItemReferenceSearchModel(ItemReference item, int amount) : SearchModel
{
    public ItemReference Item { get; } = item;

    public int Amount { get; } = amount;

    /// <summary>Whether the item itself may be shown, and not only what gives it.</summary>
    public bool Self { get; init; }
}

public sealed class SearchEntityStrategyContext : ISearchContext
{
    /// <summary>Whether the player is shown what was found.</summary>
    public bool Highlight { get; init; } = true;
}
