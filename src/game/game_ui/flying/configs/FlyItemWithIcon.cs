using Core.Common.Components;
using Core.Items;

namespace Game.FlyItems;

/// <summary>How any other item flies: as its own icon.</summary>
public sealed class FlyItemWithIcon : IFlyItemConfig
{
    public bool UI { get; init; }

    public AssetReference<SceneObject>? UIProjectile { get; init; }

    public AssetReference<SceneObject>? WorldProjectile { get; init; }

    public SwarmConfig? AnchorSwarm { get; init; }

    public SwarmConfig? PositionSwarm { get; init; }

    public SwarmConfig? LocationSwarm { get; init; }

    public int Limit { get; init; } = 10;

    public bool OverrideIcon => true;

    public ItemReference ItemReference { get; private set; } = ItemReference.None;

    public FlyItemWithIcon SetupItem(ItemReference item)
    {
        ItemReference = item;
        return this;
    }

    public SwarmConfig? GetCustomSwarm<T>()
        where T : ICustomSwarmConfig => null;

    public int GetLimit(int count) => Math.Min(Limit, count);
}
