using Core.Common.Components;
using Core.Items;

namespace Game.FlyItems;

/// <summary>How an item flies to the place that counts it.</summary>
public interface IFlyItemConfigBase
{
    /// <summary>Whether it flies on the canvas; else over the map.</summary>
    bool UI { get; }

    AssetReference<SceneObject>? UIProjectile { get; }

    AssetReference<SceneObject>? WorldProjectile { get; }

    /// <summary>For flights that start at something on the canvas.</summary>
    SwarmConfig? AnchorSwarm { get; }

    /// <summary>For flights that start at a point of the map.</summary>
    SwarmConfig? PositionSwarm { get; }

    /// <summary>For flights that start at a thing on the map.</summary>
    SwarmConfig? LocationSwarm { get; }

    /// <summary>Whether the projectile shows the item's own icon.</summary>
    bool OverrideIcon { get; }

    /// <summary>How it flies on an occasion that a feature has named; none if there is nothing special about that.</summary>
    SwarmConfig? GetCustomSwarm<T>()
        where T : ICustomSwarmConfig;

    /// <summary>How many projectiles stand for this many items.</summary>
    int GetLimit(int count);
}

/// <summary>For one item.</summary>
public interface IFlyItemConfig : IFlyItemConfigBase
{
    ItemReference ItemReference { get; }
}

/// <summary>For all items that it accepts.</summary>
public interface ICustomFlyItemConfig : IFlyItemConfigBase
{
    bool IsSuitableFor(ItemReference item);
}

/// <summary>The swarm for an occasion; the class says which occasion.</summary>
public interface ICustomSwarmConfig
{
    SwarmConfig SwarmConfig { get; }
}
