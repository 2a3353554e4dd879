/*
 * Implements the float span with ends fixed at construction; Ratio turns a value into its share of
 * the way, and Lerp turns a share back into a value.
 */
namespace Core.Common.Collections;

public sealed class RangeFloat(float from, float to) : Range<float>
{
    private readonly float _from = from;
    private readonly float _to = to;

    public RangeFloat()
        : this(0, 0)
    {
    }

    public override float From => _from;

    public override float To => _to;

    public override float Center => (From + To) * 0.5f;

    public override float Length => To - From;

    /// <summary>
    /// From 2 to 6, the value 5 gives 3 / 4 = 0.75. When both ends are equal, a number meets one of
    /// the guards before the division.
    /// </summary>
    public override float Ratio(float value) =>
        value <= From ? 0 : value >= To ? 1 : (value - From) / (To - From);

    public override float Lerp(float ratio) => From + (Math.Clamp(ratio, 0, 1) * (To - From));

    public override float Random() => Rng.Range(From, To);

    public override bool Contains(float value) => From <= value && value <= To;

    /// <summary>
    /// Strict comparisons leave out ranges that only touch, such as 0 to 2 and 2 to 5. Null answers
    /// false, so Intersect reads range only when it exists.
    /// </summary>
    public override bool IsIntersects(Range<float>? range) =>
        range is RangeFloat other && other.From < To && From < other.To;

    public override RangeFloat? Intersect(Range<float>? range) =>
        IsIntersects(range) ? new RangeFloat(Math.Max(From, range!.From), Math.Min(To, range.To)) : null;
}
