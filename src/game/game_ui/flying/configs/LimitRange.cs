namespace Game.FlyItems;

/// <summary>From <see cref="Min"/> to <see cref="Max"/> items, <see cref="Amount"/> projectiles fly.</summary>
public sealed class LimitRange(int min, int max, int amount)
{
    public int Min { get; } = min;

    /// <summary>Written as 0, it has no end.</summary>
    public int Max { get; } = max == 0 ? int.MaxValue : max;

    public int Amount { get; } = amount;
}
