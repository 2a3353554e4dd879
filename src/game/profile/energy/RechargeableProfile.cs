/*
 * Saves one RechargeableRecord per item, found by the item's Guid, so an item registered again
 * goes on with the interval it had begun.
 */
using Core.Common;
using Core.JsonCore.Converters;
using Core.PlayerProfile;
using Newtonsoft.Json;

namespace Core.Items;

[JsonPolymorph(JsonPolymorphAttribute.TYPE)]
public sealed class RechargeableProfile : ProfileRecord
{
    [JsonProperty("Rechargeables"), JsonConverter(typeof(JsonConverterMappedList<RechargeableRecord>))]
    private readonly Dictionary<string, RechargeableRecord> _rechargeables = [];

    /// <summary>The record of an item; a new one starts its first interval now.</summary>
    public RechargeableRecord Get(ItemReference reference)
    {
        if (!_rechargeables.TryGetValue(reference.Guid, out var record))
        {
            record = new RechargeableRecord(reference, TimeMachine.NowUnixSeconds());
            // Needs no SetDirty, since constructing the record has already raised the shared flag.
            _rechargeables.Add(reference.Guid, record);
        }

        return record;
    }
}
