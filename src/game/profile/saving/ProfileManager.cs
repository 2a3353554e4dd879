using Core.Common;

namespace Core.PlayerProfile;

/// <summary>Holds the profile while the game runs, and saves it two seconds after the first change.</summary>
public sealed partial class ProfileManager : IProfileManager, ILateTick, IDisposable
{
    private const double SaveInterval = 2;
    private const int Attempts = 3;

    private readonly ValueChangedTrigger<bool> _dirtyValueChangedTrigger = new();
    private readonly ProfileWriter _writer = new();
    private double _changedAt;
    private double _pausedUntil;
    private long _stamp;
    private bool _dirty;
    private bool _active = true;

    public Profile Profile { get; private set; } = null!;

    public string UserID => Profile.UserID;

    public string UserSeed => Profile.UserSeed;

    public long SaveID => Profile.SaveID;

    public Version InstallVersion => Profile.InstallVersion;

    public Version CurrentVersion => Profile.CurrentVersion;

    public long Timestamp => Profile.Timestamp;

    public long Timespend => Profile.Timespend;

    public long Timelapse
    {
        get => Profile.Timelapse;
        set => Profile.Timelapse = value;
    }

    [Inject]
    private EventDispatcher Dispatcher { get; set; } = null!;

    /// <summary>Whether it was made at this start.</summary>
    public bool IsNew { get; private set; }

    public void Initialize(Profile profile, bool isNew = false)
    {
        Profile = profile;
        IsNew = isNew;
        _active = true;
        Log.Info($"[ProfileManager] Initialize: {UserID}");
    }

    public TRecord Get<TRecord>()
        where TRecord : ProfileRecord, new() =>
        (Profile ?? throw new InvalidOperationException($"There is no saved game before {ProfileEventSignal.LOADED}")).Get<TRecord>();

    /// <summary>Keeps a file as it is now under another name before the next save replaces it.</summary>
    public void KeepOldFile(string file, string reason)
    {
        var name = Persistence.FindFreeName(file);
        Log.Warning($"[ProfileManager] {file} is kept as {Path.Combine(Persistence.PATH, name)}, since {reason}");
        _writer.Keep(file, name);
    }

    /// <summary>Saves for the last time, and gives the profile another name, so that the next start makes a new one.</summary>
    public void SetAside()
    {
        TrySaveAll();
        DeleteEarlierState();
        Persistence.Move(SavedStates.LAST, Persistence.FindFreeName(SavedStates.LAST), @override: false);
        _active = false;
    }

    public void ForceSave() => Save(true);

    /// <summary>
    /// Saves at once, and ends when the disk holds all that the profile holds now, and would still do so if the last state were
    /// damaged.
    /// </summary>
    public Flow WhenSaved()
    {
        // A write that runs holds an older state.
        var next = _writer.SettleNext();
        Save(true);
        return Flow.WaitUntil(() => _writer.Settled >= next);
    }

    public void Save(bool force)
    {
        if (!force || _writer.IsBusy)
        {
            _dirty = true;
            return;
        }

        var played = (long)(Clock.Current.Time - _stamp);
        Profile.Timespend += played;
        _stamp = (long)Clock.Current.Time;
        ProfileRecord.Reset();
        _dirtyValueChangedTrigger.Changed(false);
        _dirty = false;
        if (_active)
        {
            _writer.Start(Profile);
        }
    }

    public void LateTick()
    {
        var now = Clock.Current.RealTime;
        if (_dirtyValueChangedTrigger.Changed(ProfileRecord.Dirty))
        {
            _changedAt = now;
        }

        if (_writer.TakeFailure() is not null)
        {
            _dirty = true;
            _pausedUntil = now + SaveInterval;
            Dispatcher.Dispatch(new SignalEvent(ProfileEventSignal.UNSAVED));
        }

        var isDue = ProfileRecord.Dirty && now - _changedAt > SaveInterval;
        if (Profile is not null && (isDue || _dirty) && now >= _pausedUntil)
        {
            Save(true);
        }
    }

    /// <summary>The file has one writer at a time, also when the next game begins in this process.</summary>
    public void Dispose() => _writer.Wait();

    // Whatever takes the place of the last state, damage must not bring back what was there before.
    private void DeleteEarlierState()
    {
        _writer.SettleNext();
        Persistence.Delete(SavedStates.EARLIER);
    }

    // No frame runs while the game is out of sight, and it may never come back.
    [EventHandler(ApplicationEventSignal.PAUSE, Priority = int.MaxValue)]
    private void OnPause()
    {
        _writer.Wait();
        if (Profile is not null && (ProfileRecord.Dirty || _dirty))
        {
            Save(true);
        }
    }

    [EventHandler(ApplicationEventSignal.QUIT, Priority = int.MaxValue)]
    private void OnQuit()
    {
        if (Profile is not null && TrySaveAll() is not null)
        {
            Dispatcher.Dispatch(new SignalEvent(ProfileEventSignal.LOST));
        }
    }

    // A write that runs holds an older state: once it has ended, the last changes follow.
    private Exception? TrySaveAll()
    {
        Exception? failure = null;
        _writer.Wait();
        for (var attempt = 0; attempt < Attempts; attempt++)
        {
            Save(true);
            _writer.Wait();
            failure = _writer.TakeFailure();
            if (failure is null)
            {
                return null;
            }
        }

        _dirty = true;
        return failure;
    }
}
