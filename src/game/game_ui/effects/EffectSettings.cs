/*
 * Supplies the configured effect descriptions that EffectsManager registers by key when it is
 * injected.
 */
using Engine.Assets;

namespace Game.Effects;

public interface IEffectsProvider
{
    IReadOnlyList<IEffectData> Effects { get; }
}

/// <summary>All effects of the game.</summary>
public sealed class EffectSettings : ConfigAsset, IEffectsProvider
{
    public IReadOnlyList<IEffectData> Effects { get; init; } = [];
}
