/*
 * Stores the end of free use as a Unix time in seconds, from which Duration and ToPack work out
 * the rest by the clock.
 */
using Core.Common;
using Newtonsoft.Json;

namespace Core.Items;

/// <summary>Until when the player uses the item for free.</summary>
public sealed class UnlimitedRecord(ItemReference reference) : ItemRecord(reference)
{
    [JsonProperty("Timestamp")]
    private long _timestamp;

    [JsonConstructor]
    private UnlimitedRecord()
        : this(ItemReference.None)
    {
    }

    /// <summary>Seconds that are left.</summary>
    public long Duration => Math.Max(0, _timestamp - TimeMachine.NowUnixSeconds());

    public override bool Empty => _timestamp == 0;

    public override bool Check(IPack pack, bool negate) => pack is UnlimitedPack;

    public override bool Apply(IPack pack)
    {
        if (pack is not UnlimitedPack unlimited || !pack.Reference.Equals(Reference))
        {
            return false;
        }

        // Counts from the later of the old end and now: at 1000, a period of 300 moves an end of
        // 1600 to 1900, but one of 400 to 1300.
        Set(ref _timestamp, Math.Max(_timestamp, TimeMachine.NowUnixSeconds()) + unlimited.Period);
        return true;
    }

    public override IPack ToPack() => new UnlimitedPack(Reference, Duration);
}
