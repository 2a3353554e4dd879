using Core.Items;

namespace Game.Merge;

/// <summary>The player has taken something out of a storage.</summary>
public sealed class MergeStorageEvent(string type, ItemReference item, int delta) : Event(type)
{
    public const string CHANGE = "MergeStorageEvent.CHANGE";

    /// <summary>What is in the storage.</summary>
    public ItemReference Item { get; } = item;

    public int Delta { get; } = delta;
}

/// <summary>The number of waiting lootboxes has changed, or the player has got the first one.</summary>
public sealed class LootboxEvent(string type, ItemReference? reference = null, int delta = 0) : Event(type)
{
    public const string UPDATED = "LootboxEvent.UPDATED";
    public const string UNLOCKED = "LootboxEvent.UNLOCKED";

    public ItemReference? Reference { get; } = reference;

    public int Delta { get; } = delta;
}
