namespace Core.Common.Collections;

/// <summary>An authored span of numbers, both ends included.</summary>
public abstract class Range<T>
    where T : struct
{
    public abstract T From { get; }

    public abstract T To { get; }

    public abstract T Center { get; }

    public abstract T Length { get; }

    /// <summary>How far the value lies on the way from one end to the other, from 0 to 1.</summary>
    public abstract float Ratio(T value);

    public abstract T Lerp(float ratio);

    public abstract T Random();

    public abstract bool Contains(float value);

    /// <summary>Whether the ranges share more than an end.</summary>
    public abstract bool IsIntersects(Range<T>? range);

    /// <summary>What both ranges cover, if they share more than an end.</summary>
    public abstract Range<T>? Intersect(Range<T>? range);

    public override string ToString() => FormattableString.Invariant($"[{From}:{To}]");
}
