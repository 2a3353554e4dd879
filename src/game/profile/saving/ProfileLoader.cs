using Core.Common;
using Core.Diagnostic;
using Core.Setup;
using Engine.Files;

namespace Core.PlayerProfile;

/// <summary>
/// Reads the profile when the game starts, or makes a new one. A file that can't be read, or only in part, is kept
/// under another name before the first save replaces it.
/// </summary>
[Setup(Grant = [SetupID.Profile])]
public sealed class ProfileLoader : ISetupable
{
    [Inject]
    private EventDispatcher Dispatcher { get; set; } = null!;

    [Inject]
    private ProfileManager ProfileManager { get; set; } = null!;

    [Inject]
    private ProfileReader Reader { get; set; } = null!;

    [Inject(Optional = true)]
    private IReadOnlyList<IProfileInitializer> Initializers { get; set; } = [];

    [Inject(Optional = true)]
    private IDiagnostic? Diagnostic { get; set; }

    public Flow<bool> Setup()
    {
        Load(Persistence.LoadUnsafe(Constants.PROFILE_FILE_NAME));
        TimeMachine.Timelapse = ProfileManager.Timelapse;
        ProfileManager.Save(false);
        Diagnostic?.SetTags(new Dictionary<string, string>
        {
            ["MProfileUserID"] = ProfileManager.UserID,
            ["ProfileUserSeed"] = ProfileManager.UserSeed,
            ["MInstallVersion"] = ProfileManager.InstallVersion.ToString(),
        });
        Dispatcher.Dispatch(new SignalEvent(ProfileEventSignal.LOADED));
        return Flow.FromResult(true);
    }

    private void Load(string? text)
    {
        if (text is null)
        {
            Create();
            return;
        }

        try
        {
            var profile = Reader.Read(text, out var leftOut);
            if (leftOut.Count > 0)
            {
                KeepFile($"parts of it are unknown: {string.Join(", ", leftOut)}");
            }

            ProfileManager.Initialize(profile);
        }
        catch (ForceWipeProgressException wipe)
        {
            Log.Exception(wipe);
            Create();
            ProfileManager.Profile.InstallVersion = wipe.Version;
        }
        catch (Exception error)
        {
            Log.Exception(error, $"[ProfileLoader] The profile can't be read, a new one begins: {error.Message}");
            KeepFile("it can't be read");
            Create();
            Dispatcher.Dispatch(new SignalEvent(ProfileEventSignal.UNREADABLE));
        }
    }

    private void Create()
    {
        var userID = Preferences.Current.GetText(Profile.ID_KEY, Device.UserID)!;
        ProfileManager.Initialize(new Profile(userID), isNew: true);
        foreach (var initializer in Initializers)
        {
            initializer.Initialize();
        }
    }

    private void KeepFile(string reason)
    {
        var name = Persistence.FindFreeName(Constants.PROFILE_FILE_NAME);
        Log.Warning($"[ProfileLoader] The profile is kept as {Path.Combine(Persistence.PATH, name)}, since {reason}");
        ProfileManager.KeepOldFile(name);
    }
}
