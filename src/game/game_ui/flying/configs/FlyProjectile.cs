using Core.Common.Components;
using Engine.Assets;

namespace Game.FlyItems;

/// <summary>Something that flies under a name of its own, such as the firefly that shows where to tap.</summary>
public sealed class FlyProjectile : ConfigAsset
{
    public string Id { get; init; } = "";

    public SwarmConfig SwarmConfig { get; init; } = new();

    public AssetReference<SceneObject>? Projectile { get; init; }
}
