namespace Game.Effects.Model;

/// <summary>An effect that plays, or did.</summary>
public interface IEffect
{
    /// <summary>Ends with the effect, however that ends.</summary>
    Flow Completion { get; }

    bool IsCompleted { get; }

    EffectKey Key { get; }

    /// <summary>Where it began.</summary>
    EffectTarget Target { get; }

    /// <summary>Takes it away at once.</summary>
    void Kill();

    /// <summary>Lets it end in its own way.</summary>
    Flow Complete();

    /// <summary>Moves it.</summary>
    IEffect SetTarget(EffectTarget target);
}

public static class EffectExtensions
{
    public static bool IsActive(this IEffect? effect, EffectKey key) =>
        effect is { IsCompleted: false } && effect.Key == key;
}
