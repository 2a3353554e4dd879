using Core.Common.Components;
using Game.Effects.Model;

namespace Game.Effects;

/// <summary>What designers say about one effect.</summary>
public interface IEffectData
{
    EffectKey Key { get; }

    Effect Build();
}

/// <summary>An effect that is over when its view says so.</summary>
public class SimpleEffectData : IEffectData
{
    public EffectKey Key { get; init; }

    /// <summary>The template of its view.</summary>
    public AssetReference<SceneObject>? Asset { get; init; }

    public virtual Effect Build() => new SimpleEffect(this);
}

/// <summary>An effect that leaves something behind, which fades where it ended.</summary>
public sealed class TrailEffectData : SimpleEffectData
{
    /// <summary>Seconds that it takes to fade.</summary>
    public float CompleteDuration { get; init; }

    public override Effect Build() => new TrailEffect(this);
}
