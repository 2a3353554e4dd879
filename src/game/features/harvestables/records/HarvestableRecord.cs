using Core.JsonCore.Converters;
using Core.PlayerProfile;
using Newtonsoft.Json;

namespace Game.Expedition;

/// <summary>The harvestables of a location, by the numbers of their things.</summary>
[JsonPolymorph(JsonPolymorphAttribute.TYPE)]
public sealed class HarvestableRecord : ProfileRecord
{
    [JsonProperty("Items"), JsonConverter(typeof(JsonConverterIntDictionary<HarvestableRecordItem>))]
    private readonly Dictionary<int, HarvestableRecordItem> _items = [];

    public IReadOnlyDictionary<int, HarvestableRecordItem> Items => _items;

    public HarvestableRecordItem Create(int entityId, long timestamp)
    {
        var item = HarvestableRecordItem.Create(timestamp);
        _items.Add(entityId, item);
        SetDirty();
        return item;
    }

    public void Remove(int entityId)
    {
        if (_items.Remove(entityId))
        {
            SetDirty();
        }
    }
}

public sealed class HarvestableRecordItem : ProfileRecord
{
    [JsonProperty("Timestamp")]
    private long _timestamp;

    /// <summary>When it is ripe.</summary>
    public long Timestamp => _timestamp;

    public static HarvestableRecordItem Create(long timestamp) => new() { _timestamp = timestamp };

    public void Update(long timestamp) => Set(ref _timestamp, timestamp);
}
