using System.Globalization;
using Engine.Platform;

namespace Core.Analytics;

/// <summary>
/// Brings records to the server, every two seconds what there is. Until the server has them they are also on the disk,
/// ten thousand at most. Without an address only the last few hundred stay there, for whoever wants to look.
/// </summary>
public sealed partial class KTSService : IDisposable
{
    private const int Limit = KTSFiles.BATCH_SIZE * KTSFiles.BATCH_COUNT;
    private const int LimitWithoutServer = 500;
    private const float SaveDelay = 1;

    private readonly KTSFiles _files = new();
    private readonly CancellationTokenSource _ending = new();
    private readonly string? _url;
    private readonly string _platform;
    private readonly string _version;

    // All that the server doesn't have yet, the oldest first. The first ones may be on their way.
    private readonly List<string> _cache;
    private string _userID;
    private string _userSeed;
    private int _sending;
    private Status _status;
    private bool _mutex;
    private bool _error;

    public KTSService(string? url, string userID, string userSeed, string platform, string version)
    {
        _url = url;
        _userID = userID;
        _userSeed = userSeed;
        _platform = platform;
        _version = version;
        Object = _files.LoadObject();
        _cache = _files.LoadLines();
        Tag("GlobalSeed", Object.GlobalSeed);
        Tag("ActionID", Object.ActionID);
        Log.Info($"[KTS] Service: initialized with {_cache.Count} cached events");
        UpdateSession();
        if (!string.IsNullOrEmpty(_url))
        {
            Upload(_url).SafeForget();
        }
    }

    private enum Status
    {
        Waiting,
        Process,

        /// <summary>The last upload failed; the next session tries again.</summary>
        Suspend,
    }

    public KTSObject Object { get; private set; }

    /// <summary>Reports for another player from now on.</summary>
    public void SetUser(string id, string seed)
    {
        _userID = id;
        _userSeed = seed;
        UpdateSession();
    }

    /// <summary>Begins a new series of records, as after each return to the game.</summary>
    public void UpdateSession()
    {
        if (_status == Status.Suspend)
        {
            _status = Status.Waiting;
        }

        Object = Object with { SessionSeed = KTSObject.NewSeed(), SessionID = Object.SessionID + 1 };
        Tag("SessionSeed", Object.SessionSeed);
        Tag("SessionID", Object.SessionID);
        _files.Add(Object);
        Save().SafeForget();
    }

    public void Send(OrderedDictionary<string, object?> payload)
    {
        var line = KTSLine.Write(
        [
            new("session_platform", _platform),
            new("profile_seed", _userSeed),
            new(KTSObject.KTS_GLOBAL_SEED, Object.GlobalSeed),
            new(KTSObject.KTS_SESSION_SEED, Object.SessionSeed),
            new(KTSObject.KTS_SESSION_ID, Object.SessionID),
            new(KTSObject.KTS_ACTION_ID, Object.ActionID),
            .. payload,
        ]);
        Object = Object with { ActionID = Object.ActionID + 1 };
        Tag("ActionID", Object.ActionID);
        _files.Add(Object, line);
        _cache.Add(line);
        ForgetOldest();
        Save().SafeForget();
    }

    /// <summary>Writes everything that isn't on the disk yet. The lines stay in memory when that fails.</summary>
    public void Persist()
    {
        try
        {
            _files.Write();
        }
        catch (Exception error)
        {
            if (!_error)
            {
                _error = true;
                Log.Exception(error, $"[KTS] Service: persist exception ({error.GetType()}) - {error.Message}");
            }
        }
    }

    public void Dispose()
    {
        _ending.Cancel();
        Persist();
    }

    private void ForgetOldest()
    {
        if (string.IsNullOrEmpty(_url) && _cache.Count > LimitWithoutServer)
        {
            _cache.RemoveRange(0, _cache.Count - (LimitWithoutServer / 2));
            _files.Replace(_cache);
        }
        else if (_cache.Count > Limit)
        {
            _cache.RemoveRange(0, KTSFiles.BATCH_SIZE);
            _sending = Math.Max(0, _sending - KTSFiles.BATCH_SIZE);
        }
    }

    private static void Tag(string name, int value) =>
        Application.Current.SetTag($"KTSObject {name}", value.ToString(CultureInfo.InvariantCulture));

    private async Flow Save()
    {
        if (!_mutex)
        {
            _mutex = true;
            await Flow.Delay(SaveDelay, _ending.Token);
            _mutex = false;

            // A slow disk must not hold up a frame.
            _ = Task.Run(Persist);
        }
    }
}
