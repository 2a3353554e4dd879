/*
 * Saves for each harvestable the moment when it is ripe, so growth goes on while the game is
 * closed. HarvestableManager creates the items, moves their time on after a harvest and treats a
 * missing id as not ripe.
 */
using Core.JsonCore.Converters;
using Core.PlayerProfile;
using Game.Expedition.Entities;
using Newtonsoft.Json;

namespace Game.Expedition;

/// <summary>The harvestables of a location, by the numbers of their things.</summary>
[JsonPolymorph(JsonPolymorphAttribute.TYPE)]
public sealed class HarvestableRecord : ProfileRecord, IEntityMemory
{
    [JsonProperty("Items"), JsonConverter(typeof(JsonConverterIntDictionary<HarvestableRecordItem>))]
    private readonly Dictionary<int, HarvestableRecordItem> _items = [];

    public IReadOnlyDictionary<int, HarvestableRecordItem> Items => _items;

    public IEnumerable<int> Entities => _items.Keys;

    public HarvestableRecordItem Create(int entityId, long timestamp)
    {
        var item = HarvestableRecordItem.Create(timestamp);
        // Throws on a known id; RegisterEntity checks Items before it calls.
        _items.Add(entityId, item);
        SetDirty();
        return item;
    }

    public void Forget(int id)
    {
        // Forgetting an unknown id changes nothing, so nothing is marked for saving.
        if (_items.Remove(id))
        {
            SetDirty();
        }
    }
}

/// <summary>
/// One moment is enough: the rest of the wait follows from the clock.
/// </summary>
public sealed class HarvestableRecordItem : ProfileRecord
{
    [JsonProperty("Timestamp")]
    private long _timestamp;

    /// <summary>When it is ripe.</summary>
    public long Timestamp => _timestamp;

    public static HarvestableRecordItem Create(long timestamp) => new() { _timestamp = timestamp };

    public void Update(long timestamp) => Set(ref _timestamp, timestamp);
}
