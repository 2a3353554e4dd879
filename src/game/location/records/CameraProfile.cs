using Core.JsonCore.Converters;
using Core.PlayerProfile;
using Newtonsoft.Json;

namespace Game.Location.CameraControl;

/// <summary>Where the player last looked in each location. The keys are GUIDs of the locations' views.</summary>
[JsonPolymorph(JsonPolymorphAttribute.TYPE)]
public sealed class CameraProfile : ProfileRecord
{
    [JsonProperty("_cameraRecords"), JsonConverter(typeof(JsonConverterDictionary<LocationCameraRecord>))]
    private readonly Dictionary<string, LocationCameraRecord> _cameraRecords = [];

    public bool HasLocationRecord(string key) => _cameraRecords.ContainsKey(key);

    public LocationCameraRecord GetLocationRecord(string key) => _cameraRecords[key];

    /// <summary>The record of this key, made when it is missing.</summary>
    public LocationCameraRecord AddLocationRecord(string key)
    {
        if (!_cameraRecords.TryGetValue(key, out var record))
        {
            record = new LocationCameraRecord();
            _cameraRecords.Add(key, record);
            SetDirty();
        }

        return record;
    }
}
