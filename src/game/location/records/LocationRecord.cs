using Core.JsonCore.Converters;
using Core.PlayerProfile;
using Newtonsoft.Json;

namespace Game.Location;

/// <summary>What is saved of one location.</summary>
[JsonPolymorph(JsonPolymorphAttribute.TYPE)]
public class LocationRecord(string id) : ProfileRecord
{
    [JsonProperty("ID")]
    private readonly string _id = id;

    [JsonProperty("State")]
    private string _state = LocationState.PENDING_UNLOCK;

    [JsonProperty("LastVisit")]
    private long _lastVisit;

    [JsonProperty("EndTime")]
    private long _endTime;

    [JsonProperty("SeenOnMap")]
    private bool _isSeenOnMap;

    [JsonProperty("End"), JsonConverter(typeof(JsonConverterStringEnum))]
    private EndOfLocation _end;

    public string ID => _id;

    /// <summary>One of <see cref="LocationState"/>. Let the <see cref="LocationManager"/> change it.</summary>
    public string State
    {
        get => _state;
        set => Set(ref _state, value);
    }

    /// <summary>Whether the player has done all that the story wanted of them there. They may still be able to visit it.</summary>
    public bool IsFinished => _state is LocationState.ACTIVE_PASSED or LocationState.ACTIVE_ON_END_TIMER or LocationState.COMPLETE;

    /// <summary>Unix seconds.</summary>
    public long LastVisit
    {
        get => _lastVisit;
        set => Set(ref _lastVisit, value);
    }

    /// <summary>The end of the final timer, in seconds of the game's local clock; 0 until the timer starts.</summary>
    public long EndTime
    {
        get => _endTime;
        set => Set(ref _endTime, value);
    }

    /// <summary>Whether the player has seen it come out of the fog on the sea map.</summary>
    public bool IsSeenOnMap
    {
        get => _isSeenOnMap;
        set => Set(ref _isSeenOnMap, value);
    }

    public EndOfLocation End
    {
        get => _end;
        set => Set(ref _end, value);
    }
}
