using System.Globalization;
using System.Runtime.Serialization;
using Core.Common;
using Core.JsonCore;
using Core.JsonCore.Converters;
using Newtonsoft.Json;

namespace Core.PlayerProfile;

/// <summary>The saved document: who plays since when, and the records of everything that outlives a session.</summary>
public sealed class Profile : ProfileRecord, IProfileParameterProvider
{
    public const string ID_KEY = "System.Profile.ID";

    private const long LongestTimelapse = 100 * 365 * TimeMachine.DAY_IN_S;

    [JsonProperty("UserSeed")]
    private string? _userSeed;

    [JsonProperty("UserID")]
    private string? _userID;

    [JsonProperty("SaveID")]
    private long _saveID;

    [JsonProperty("InstallVersion"), JsonConverter(typeof(JsonConverterVersion))]
    private Version? _installVersion;

    [JsonProperty("CurrentVersion"), JsonConverter(typeof(JsonConverterVersion))]
    private Version? _currentVersion;

    [JsonProperty("Timestamp")]
    private readonly long _timestamp;

    [JsonProperty("Timespend")]
    private long _timespend;

    [JsonProperty("Timelapse")]
    private long _timelapse;

    [JsonProperty("Records", Required = Required.Always), JsonConverter(typeof(JsonConverterPolymorphicDictionary<ProfileRecord>))]
    private readonly Dictionary<string, ProfileRecord> _records = [];

    /// <summary>Makes an empty one for the reader to fill.</summary>
    public Profile()
    {
    }

    public Profile(string id)
        : this(id, TimeMachine.NowUnixSeconds())
    {
    }

    public Profile(string id, long timestamp)
    {
        _userSeed = NewSeed();
        _userID = id;
        _installVersion = _currentVersion = Version.Parse(Device.Version);
        _timestamp = timestamp;
    }

    public string UserSeed
    {
        get => _userSeed ??= NewSeed();
        set => Set(ref _userSeed, value);
    }

    public string UserID
    {
        get
        {
            if (string.IsNullOrWhiteSpace(_userID))
            {
                _userID = Device.VendorID;
                Log.Error("[Profile] User ID is EMPTY");
            }

            return _userID;
        }

        set => Set(ref _userID, value);
    }

    public long SaveID
    {
        get => _saveID;
        set => Set(ref _saveID, value);
    }

    /// <summary>The version that made the profile.</summary>
    public Version InstallVersion
    {
        get => _installVersion ??= Version.Parse(Device.Version);
        set => _installVersion = value;
    }

    /// <summary>The version for which the profile was last made ready.</summary>
    public Version CurrentVersion
    {
        get => _currentVersion ??= InstallVersion;
        set => _currentVersion = value;
    }

    /// <summary>When the profile was made.</summary>
    public long Timestamp => _timestamp;

    /// <summary>Seconds of play in all sessions.</summary>
    public long Timespend
    {
        get => _timespend;
        set => Set(ref _timespend, value);
    }

    /// <summary>Seconds by which this player's time is ahead of the device's; none if a damaged file leads beyond the calendar.</summary>
    public long Timelapse
    {
        get => _timelapse is > -LongestTimelapse and < LongestTimelapse ? _timelapse : 0;
        set => Set(ref _timelapse, value);
    }

    public IEnumerable<KeyValuePair<string, string>> Parameters
    {
        get
        {
            var now = TimeMachine.NowUnixSeconds();
            yield return new("user_id", UserID);
            yield return new("platform", Device.Platform);
            yield return new("install_version", InstallVersion.ToString());
            yield return new("current_version", CurrentVersion.ToString());
            yield return new("install_timestamp", Text(Timestamp));
            yield return new("install_real_time", Text(now - Timestamp));
            yield return new("install_game_time", Text(Timespend));
            foreach (var parameter in Find<IProfileParameterProvider>().SelectMany(record => record.Parameters))
            {
                yield return parameter;
            }
        }
    }

    public TRecord Get<TRecord>()
        where TRecord : ProfileRecord, new()
    {
        var key = JsonPolymorphBuilder.GetNeeded(typeof(TRecord));
        if (_records.TryGetValue(key, out var record))
        {
            return (TRecord)record;
        }

        var made = new TRecord();
        _records.Add(key, made);
        return made;
    }

    /// <summary>Every record that is of this class or interface.</summary>
    public IEnumerable<T> Find<T>() => _records.Values.OfType<T>();

    // In a damaged file the name of a record may be another one, under which nobody would look for it.
    [OnDeserialized]
    private void FileByClass(StreamingContext context)
    {
        foreach (var (name, record) in _records.ToArray())
        {
            var key = JsonPolymorphBuilder.GetTarget(record.GetType())!;
            if (key == name)
            {
                continue;
            }

            _records.Remove(name);
            if (!_records.TryAdd(key, record))
            {
                Json.TellLeftOut($"Records.{name}: a second {key}");
            }
        }
    }

    private static string NewSeed() => Text(MathAlgorithms.NextInt64(new Random()));

    private static string Text(long number) => number.ToString(CultureInfo.InvariantCulture);
}
