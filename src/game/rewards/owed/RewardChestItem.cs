using Core.Items;
using Engine.Assets;
using Game.Items;

namespace Game.Rewards;

/// <summary>An item that turns into others.</summary>
public sealed class RewardChestItem : Item
{
    [Needed]
    private readonly List<ProbableLootItem> _loot = [];

    public IReadOnlyList<ProbableLootItem> Loot => _loot;

    /// <summary>What comes out of one chest.</summary>
    public IEnumerable<IPack> ResolveLoot() => [.. _loot.Resolve().Select(LootExtensions.Resolve)];
}
