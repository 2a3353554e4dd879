/*
 * Saves the moment from which Rechargeable counts whole intervals. Rechargeable moves it on by the
 * intervals it has paid out, so a partly elapsed one still counts, and each real change marks the
 * profile for saving.
 */
using Core.JsonCore.Converters;
using Core.PlayerProfile;
using Newtonsoft.Json;

namespace Core.Items;

/// <summary>When the running interval of a refilling item began.</summary>
public sealed class RechargeableRecord(ItemReference reference, long timestamp) : ProfileRecord, IMappedListEntry
{
    [JsonProperty("Reference", Required = Required.AllowNull)]
    private readonly ItemReference _reference = reference;

    [JsonProperty("Timestamp")]
    private long _timestamp = timestamp;

    [JsonConstructor]
    private RechargeableRecord()
        : this(ItemReference.None, 0)
    {
    }

    public ItemReference Reference => _reference;

    public string Key => _reference.Guid;

    public long Timestamp
    {
        get => _timestamp;
        set => Set(ref _timestamp, value);
    }
}
