using Engine.Assets;

namespace Game.FlyItems;

/// <summary>Everything that designers decide about flights.</summary>
public sealed class SwarmsConfig : ConfigAsset
{
    /// <summary>How things fly for which nothing else is said.</summary>
    public SwarmConfig Fallback { get; init; } = new();

    public FlyItems FlyItems { get; init; } = new();

    public IReadOnlyList<FlyProjectile> FlyProjectiles { get; init; } = [];

    /// <summary>What flies under this name without being an item; none where there is no such thing.</summary>
    public FlyProjectile? GetFlyProjectile(string id) =>
        FlyProjectiles.FirstOrDefault(projectile => projectile.Id == id);
}
