using Core.Common;
using Core.JsonCore;
using Newtonsoft.Json;

namespace Core.PlayerProfile;

/// <summary>Writes copies of the profile to its file, on a thread of its own and one at a time.</summary>
internal sealed class ProfileWriter
{
    // Kept for the next write.
    private readonly MemoryStream _text = new();
    private volatile Thread? _thread;
    private volatile bool _failed;
    private volatile int _written;

    public bool IsBusy => _thread is not null;

    /// <summary>The number of the last write that has begun, counted from 1.</summary>
    public int Started { get; private set; }

    /// <summary>The number of the last write that has reached the disk.</summary>
    public int Written => _written;

    /// <summary>The name under which the old file is kept before the next write replaces it, if it must be.</summary>
    public string? KeepOldAs { get; set; }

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

    /// <summary>Whether a write has failed since the last call.</summary>
    public bool TakeFailure() => Interlocked.Exchange(ref _failed, false);

    private void Write(Profile profile)
    {
        try
        {
            KeepOldFile();
            var formatting = Constants.Debug ? Formatting.Indented : Formatting.None;
            _text.SetLength(0);
            Json.Serialize(profile, _text, formatting);
            Persistence.Save(Constants.PROFILE_FILE_NAME, _text.GetBuffer().AsMemory(0, (int)_text.Length));
            _written = Started;
        }
        catch (Exception error)
        {
            _failed = true;
            Log.Exception(error, $"[ProfileManager] The profile can't be saved and will be tried again: {error.Message}");
        }
        finally
        {
            _thread = null;
        }
    }

    private void KeepOldFile()
    {
        if (KeepOldAs is { } name && Persistence.Exists(Constants.PROFILE_FILE_NAME))
        {
            Persistence.Copy(Constants.PROFILE_FILE_NAME, name);
        }

        KeepOldAs = null;
    }
}
