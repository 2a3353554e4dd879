/*
 * Holds the list of boosters and finds the first entry that matches an item or a type.
 */
using Core.Items;
using Engine.Assets;

namespace Game.Boosters;

public sealed class BoostersConfig : ConfigAsset
{
    /// <summary>
    /// Shared by both lookups, so callers get an entry with price and amount 0 instead of null.
    /// </summary>
    private static readonly BoosterConfig s_none = new();

    private readonly List<BoosterConfig> _boosters = [];

    public IReadOnlyList<BoosterConfig> Boosters => _boosters;

    /// <summary>The entry of an item, or an empty one.</summary>
    public BoosterConfig GetConfig(ItemReference item) => _boosters.Find(booster => booster.Item.Equals(item)) ?? s_none;

    public BoosterConfig GetConfig(BoosterType type) => _boosters.Find(booster => booster.Type == type) ?? s_none;

    /// <summary>
    /// Tells whether a real entry exists, which the result of GetConfig can't show by being null.
    /// </summary>
    public bool IsBooster(ItemReference item) => _boosters.Exists(booster => booster.Item.Equals(item));
}
