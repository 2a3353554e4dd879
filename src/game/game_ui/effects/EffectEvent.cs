using Game.Effects.Model;

namespace Game.Effects;

/// <summary>Something has happened to an effect.</summary>
public sealed class EffectEvent(string type, IEffect effect) : Event(type)
{
    public const string KILLED = "EffectEvent.KILLED";

    public IEffect Effect { get; } = effect;
}
