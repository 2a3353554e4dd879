using Engine.Assets;

namespace Game.FlyItems;

/// <summary>A flight, step by step.</summary>
public sealed class SwarmConfig : ConfigAsset
{
    public IReadOnlyList<IAnimationData> Animations { get; init; } = [];
}
