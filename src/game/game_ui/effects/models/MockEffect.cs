namespace Game.Effects.Model;

/// <summary>Stands for an effect that there isn't: it is over before it begins.</summary>
public sealed class MockEffect(EffectKey key) : IEffect
{
    public Flow Completion => Flow.Completed;

    public bool IsCompleted => true;

    public EffectKey Key { get; } = key;

    public EffectTarget Target => default;

    public void Kill()
    {
    }

    public Flow Complete() => Flow.Completed;

    public IEffect SetTarget(EffectTarget target) => this;
}
