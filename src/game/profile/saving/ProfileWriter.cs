using Core.Common;
using Core.JsonCore;
using Newtonsoft.Json;

namespace Core.PlayerProfile;

/// <summary>
/// Writes copies of the profile to its files, on a thread of its own and one at a time. The earlier state is written from memory,
/// too: what lies on the disk may be damaged.
/// </summary>
internal sealed class ProfileWriter
{
    /// <summary>So many seconds of play are lost at most when the last state is damaged.</summary>
    private const long OldestEarlierState = 10 * 60;

    // Kept for the next write.
    private readonly MemoryStream _text = new();

    // Files by the names under which they are kept before the next write replaces them.
    private readonly Dictionary<string, string> _damaged = [];
    private volatile Thread? _thread;
    private Exception? _failure;
    private volatile int _settled;
    private volatile int _toSettle = 1;
    private long _earlierTimespend;

    public bool IsBusy => _thread is not null;

    /// <summary>The number of the last write that has reached both files, counted from 1.</summary>
    public int Settled => _settled;

    /// <summary>The number of the last write that has begun.</summary>
    private int Started { get; set; }

    /// <summary>Lets the next write reach both files, and returns its number.</summary>
    public int SettleNext() => _toSettle = Started + 1;

    /// <summary>Keeps a file under another name before it is replaced.</summary>
    public void Keep(string file, string name) => _damaged[name] = file;

    public void Start(Profile profile)
    {
        Started++;
        try
        {
            var copy = SavedCopy.Of(profile);
            _thread = new Thread(() => Write(copy)) { Name = "Profile writer" };
            _thread.Start();
        }
        catch (Exception error)
        {
            Log.Error($"[ProfileManager] Can't create thread to save Profile: {error.Message}");
            Write(profile);
        }
    }

    public void Wait() => _thread?.Join();

    /// <summary>Why a write has failed since the last call; null if none has.</summary>
    public Exception? TakeFailure() => Interlocked.Exchange(ref _failure, null);

    private void Write(Profile profile)
    {
        try
        {
            KeepDamagedFiles();
            var formatting = Constants.Debug ? Formatting.Indented : Formatting.None;
            _text.SetLength(0);
            Json.Serialize(profile, _text, formatting);
            Checksum.Add(_text);
            Write(SavedStates.LAST);
            if (_settled < _toSettle || profile.Timespend - _earlierTimespend >= OldestEarlierState)
            {
                WriteEarlierState(profile.Timespend);
            }
        }
        catch (Exception error)
        {
            Interlocked.Exchange(ref _failure, error);
            Log.Exception(error, $"[ProfileManager] The profile can't be saved and will be tried again: {error.Message}");
        }
        finally
        {
            _thread = null;
        }
    }

    // The player's progress is safe without it, so whoever waits for it does so until the next write.
    private void WriteEarlierState(long timespend)
    {
        try
        {
            Write(SavedStates.EARLIER);
            _earlierTimespend = timespend;
            _settled = Started;
        }
        catch (Exception error)
        {
            Log.Exception(error, $"[ProfileManager] {SavedStates.EARLIER} can't be saved and will be tried again: {error.Message}");
        }
    }

    private void Write(string file) => Persistence.Save(file, _text.GetBuffer().AsMemory(0, (int)_text.Length));

    private void KeepDamagedFiles()
    {
        foreach (var (name, file) in _damaged)
        {
            if (Persistence.Exists(file))
            {
                Persistence.Copy(file, name);
            }

            _damaged.Remove(name);
        }
    }
}
