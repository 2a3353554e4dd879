/*
 * Implements the whole-number span, which can also be enumerated number by number; both ends
 * belong to it when it draws, tests or enumerates.
 */
using System.Collections;

namespace Core.Common.Collections;

public sealed class RangeInt(int from, int to) : Range<int>, IEnumerable<int>
{
    private readonly int _from = from;
    private readonly int _to = to;

    public RangeInt()
        : this(0, 0)
    {
    }

    public override int From => _from;

    public override int To => _to;

    /// <summary>
    /// Adding as long keeps two large ends from overflowing. The division drops the fraction: 1 and
    /// 4 give 2.
    /// </summary>
    public override int Center => (int)(((long)From + To) / 2);

    /// <summary>
    /// The distance, not the count: 2 to 5 gives 3, though enumeration yields four numbers.
    /// </summary>
    public override int Length => To - From;

    public override float Ratio(int value) =>
        value <= From ? 0 : value >= To ? 1 : (float)((double)(value - From) / (To - From));

    /// <summary>The nearest whole number; a ratio above 1 goes on beyond the end.</summary>
    public override int Lerp(float ratio) =>
        ratio <= 0 ? From : (int)Math.Round(From + (ratio * (double)(To - From)));

    /// <summary>
    /// The upper bound of Rng.Range is excluded for whole numbers, so the added 1 lets To be drawn.
    /// </summary>
    public override int Random() => Rng.Range(From, To + 1);

    public override bool Contains(float value) => From <= value && value <= To;

    public override bool IsIntersects(Range<int>? range) =>
        range is RangeInt other && other.From < To && From < other.To;

    public override RangeInt? Intersect(Range<int>? range) =>
        IsIntersects(range) ? new RangeInt(Math.Max(From, range!.From), Math.Min(To, range.To)) : null;

    /// <summary>Every number of the range, upwards, whichever end is the lower one.</summary>
    public IEnumerator<int> GetEnumerator()
    {
        // The last number is yielded after the loop, since a loop up to and including int.MaxValue
        // would not end. 3 to 1 yields 1, 2, 3, and equal ends yield one number.
        var last = Math.Max(From, To);
        for (var value = Math.Min(From, To); value < last; value++)
        {
            yield return value;
        }

        yield return last;
    }

    IEnumerator IEnumerable.GetEnumerator() => GetEnumerator();
}
