/*
 * Holds the settings that the flight configs share and derives two answers from them: the swarm
 * for a special occasion and the number of projectiles for an amount.
 */
using Core.Common.Components;

namespace Game.FlyItems;

public abstract class FlyItemBase : IFlyItemConfigBase
{
    public bool UI { get; init; }

    public AssetReference<SceneObject>? UIProjectile { get; init; }

    public AssetReference<SceneObject>? WorldProjectile { get; init; }

    public SwarmConfig? AnchorSwarm { get; init; }

    public SwarmConfig? PositionSwarm { get; init; }

    public SwarmConfig? LocationSwarm { get; init; }

    public IReadOnlyList<ICustomSwarmConfig> CustomSwarms { get; init; } = [];

    public bool OverrideIcon { get; init; }

    /// <summary>Projectiles by amount. Without any, each item has its own, up to <see cref="Limit"/>.</summary>
    public IReadOnlyList<LimitRange> Limits { get; init; } = [];

    public int Limit { get; init; } = 10;

    /// <summary>
    /// The type argument names the occasion; the first entry of that type counts, and without one
    /// the result is null.
    /// </summary>
    public SwarmConfig? GetCustomSwarm<T>()
        where T : ICustomSwarmConfig => CustomSwarms.OfType<T>().FirstOrDefault()?.SwarmConfig;

    public int GetLimit(int count)
    {
        if (Limits.Count == 0)
        {
            // With a Limit of 10, 4 items fly as 4 projectiles and 25 as 10.
            return Math.Min(Limit, count);
        }

        foreach (var range in Limits)
        {
            // Both ends belong to the range, and where ranges overlap the earlier one wins.
            if (range.Min <= count && count <= range.Max)
            {
                return range.Amount;
            }
        }

        // A count that falls between the ranges still flies, with the amount of the first one.
        Log.Error($"[FlyItem] can't get limit {count}");
        return Limits[0].Amount;
    }
}
