/*
 * Implements the span for long numbers, which can also be enumerated; Ratio, Lerp and Random
 * calculate in double and convert the result back.
 */
using System.Collections;

namespace Core.Common.Collections;

public sealed class RangeLong(long from, long to) : Range<long>, IEnumerable<long>
{
    private readonly long _from = from;
    private readonly long _to = to;

    public RangeLong()
        : this(0, 0)
    {
    }

    public override long From => _from;

    public override long To => _to;

    public override long Center => (From + To) / 2;

    public override long Length => To - From;

    /// <summary>
    /// The cast to double comes before the division, which would otherwise drop the fraction: from
    /// 10 to 20, the value 13 gives 0.3.
    /// </summary>
    public override float Ratio(long value) =>
        value <= From ? 0 : value >= To ? 1 : (float)((double)(value - From) / (To - From));

    /// <summary>The nearest whole number; a ratio above 1 goes on beyond the end.</summary>
    public override long Lerp(float ratio) =>
        ratio <= 0 ? From : (long)Math.Round(From + (ratio * (double)(To - From)));

    /// <summary>
    /// Scales a fraction over the span and rounds: from 10 to 20, an Rng.Value of 0.26 gives 12.6
    /// and so 13.
    /// </summary>
    public override long Random() => (long)Math.Round(From + ((double)(To - From) * Rng.Value));

    /// <summary>
    /// The ends are compared as floats, so above 16,777,216 neighbouring whole numbers can count as
    /// equal.
    /// </summary>
    public override bool Contains(float value) => From <= value && value <= To;

    public override bool IsIntersects(Range<long>? range) =>
        range is RangeLong other && other.From < To && From < other.To;

    public override RangeLong? Intersect(Range<long>? range) =>
        IsIntersects(range) ? new RangeLong(Math.Max(From, range!.From), Math.Min(To, range.To)) : null;

    /// <summary>Every number of the range, upwards, whichever end is the lower one.</summary>
    public IEnumerator<long> GetEnumerator()
    {
        // Taking the lower and the higher end lets a reversed range work too. The loop stops
        // before the last number, so value never steps past long.MaxValue.
        var last = Math.Max(From, To);
        for (var value = Math.Min(From, To); value < last; value++)
        {
            yield return value;
        }

        yield return last;
    }

    IEnumerator IEnumerable.GetEnumerator() => GetEnumerator();
}
