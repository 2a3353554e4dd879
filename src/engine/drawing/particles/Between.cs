namespace Engine.Drawing;

/// <summary>A number that chance picks anew each time, both ends included.</summary>
public readonly record struct Between(float From, float To)
{
    /// <summary>Always the same number.</summary>
    public static implicit operator Between(float value) => new(value, value);

    /// <summary>Picks one.</summary>
    public float Pick() => Rng.Range(From, To);
}
