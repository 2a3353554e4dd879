using Core.Common.Components;
using Core.Items;
using Game.Lerp;

namespace Game.FlyItems;

/// <summary>One flight: what flies, where and how.</summary>
public class AnimationData
{
    /// <summary>Number within its pack, from 0; each waits a little longer than the one before.</summary>
    public int Index { get; init; }

    public AssetReference<SceneObject>? Projectile { get; init; }

    public required SwarmConfig SwarmConfig { get; init; }

    /// <summary>What the projectile lies in: the canvas or the map.</summary>
    public required Transform Container { get; init; }

    public required ILerpAnimatorTarget Source { get; init; }

    public required ILerpAnimatorTarget Target { get; init; }

    public ItemReference ItemReference { get; init; } = ItemReference.None;

    /// <summary>Whether the projectile shows the item's own icon.</summary>
    public bool OverrideIcon { get; init; }

    public AnimationData Clone(int index) => new()
    {
        Index = index,
        Projectile = Projectile,
        SwarmConfig = SwarmConfig,
        Container = Container,
        Source = Source,
        Target = Target,
        ItemReference = ItemReference,
        OverrideIcon = OverrideIcon,
    };
}
