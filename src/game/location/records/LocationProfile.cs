using System.Diagnostics.CodeAnalysis;
using Core.JsonCore;
using Core.JsonCore.Converters;
using Core.PlayerProfile;
using Newtonsoft.Json;

namespace Game.Location;

/// <summary>The records of all locations, and where the player is headed.</summary>
[JsonPolymorph(JsonPolymorphAttribute.TYPE)]
public sealed class LocationProfile : ProfileRecord
{
    [JsonProperty("_locations"), JsonConverter(typeof(JsonConverterPolymorphicDictionary<LocationRecord>))]
    private readonly Dictionary<string, LocationRecord> _locations = [];

    [JsonProperty("Location")]
    private string? _location;

    public IEnumerable<LocationRecord> Locations => _locations.Values;

    /// <summary>The id of the destination.</summary>
    public string? Location
    {
        get => _location;
        set => Set(ref _location, value);
    }

    public LocationRecord? Get(string id)
    {
        if (!_locations.TryGetValue(id, out var record) && _locations.FirstOrDefault(pair => pair.Value.ID == id) is { Key: { } wrong })
        {
            // In a damaged file it may stand under another name.
            _locations.Remove(wrong, out record);
            _locations.Add(id, record!);
        }

        return record;
    }

    /// <summary>The record of a location; a missing one is made by the class's constructor that takes the id.</summary>
    public LocationRecord Get(string id, Type type)
    {
        if (Get(id) is not { } record)
        {
            record = (LocationRecord)Activator.CreateInstance(type, id)!;
            _locations.Add(id, record);
        }

        return record;
    }

    public T Get<T>(string id)
        where T : LocationRecord
    {
        if (Get(id) is { } known and not T)
        {
            // In a damaged file it may be called another class's, with all that belongs to this one.
            _locations[id] = Json.Deserialize<T>(Json.Serialize(known))!;
        }

        return (T)Get(id, typeof(T));
    }

    public bool TryGet<T>(string id, [NotNullWhen(true)] out T? record)
        where T : LocationRecord
    {
        record = Get(id) as T;
        return record is not null;
    }

    public void Add(LocationRecord record) => _locations.Add(record.ID, record);
}
