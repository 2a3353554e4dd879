using Game.Effects;
using Game.Lerp;

namespace Game.FlyItems;

/// <summary>Flies to the target, with an effect that follows.</summary>
public sealed class LootAnimation : IAnimationData
{
    public LerpAnimation? Animation { get; init; }

    public float Delay { get; init; }

    public bool FixedDelay { get; init; }

    public EffectKey EffectKey { get; init; }
}
