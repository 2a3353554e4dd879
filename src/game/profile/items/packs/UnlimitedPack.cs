/*
 * Holds a length of time, not an end: UnlimitedRecord turns it into a moment in Apply, and back
 * into seconds left in ToPack.
 */
using System.Diagnostics.CodeAnalysis;
using Core.JsonCore.Converters;
using Newtonsoft.Json;

namespace Core.Items;

/// <summary>Free use of the item for so many seconds.</summary>
[JsonPolymorph(JsonPolymorphAttribute.TYPE)]
public sealed class UnlimitedPack(ItemReference reference, long period = 0) : Pack(reference)
{
    [JsonProperty("Period")]
    private readonly long _period = period;

    [JsonConstructor]
    private UnlimitedPack()
        : this(ItemReference.None)
    {
    }

    public long Period => _period;

    public override bool Empty => Period == 0;

    public override bool Merge(IPack? other, [NotNullWhen(true)] out IPack? result)
    {
        // Periods of the same item add up, 60 and 30 to 90; null, another kind or another item
        // gives no result.
        result = other is UnlimitedPack same && same.Reference.Equals(Reference)
            ? new UnlimitedPack(Reference, Period + same.Period)
            : null;
        return result is not null;
    }
}
