/*
 * Keeps the saved status of one permanent item, which Apply merges with incoming packs and ToPack
 * hands out as a new pack.
 */
using Newtonsoft.Json;

namespace Core.Items;

public sealed class PermanentRecord(ItemReference reference) : ItemRecord(reference)
{
    [JsonProperty("Status")]
    private PermanentStatus _status;

    [JsonConstructor]
    private PermanentRecord()
        : this(ItemReference.None)
    {
    }

    public override bool Empty => _status.HasFlag(PermanentStatus.Unacquired);

    /// <summary>
    /// Nothing is counted here, so negate makes no difference.
    /// </summary>
    public override bool Check(IPack pack, bool negate) => pack is PermanentPack;

    public override bool Apply(IPack pack)
    {
        if (pack is not PermanentPack permanent || !pack.Reference.Equals(Reference))
        {
            return false;
        }

        // Merging can only add what is acquired or obtained; no pack takes it back.
        Set(ref _status, _status.Merge(permanent.Status));
        return true;
    }

    public override IPack ToPack() => new PermanentPack(Reference, _status);
}
