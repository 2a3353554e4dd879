/*
 * Puts a profile into ProfileManager at the start. Load lets SavedStates choose a state, has
 * damaged files kept, and then takes the chosen profile or creates one. Setup reads the time lapse
 * and the tags from that profile, so Load has to come first. LOADED is dispatched last, when
 * listeners can already get records from the manager.
 */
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
    private SavedStates States { get; set; } = null!;

    [Inject(Optional = true)]
    private IReadOnlyList<IProfileInitializer> Initializers { get; set; } = [];

    [Inject(Optional = true)]
    private IDiagnostic? Diagnostic { get; set; }

    public Flow<bool> Setup()
    {
        Load();
        TimeMachine.Timelapse = ProfileManager.Timelapse;
        // Without force this only marks the profile as unsaved; a later LateTick does the writing.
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

    private void Load()
    {
        var state = States.Choose(out var damaged);
        foreach (var file in damaged)
        {
            ProfileManager.KeepOldFile(file.File, file.Damage!);
        }

        if (state.Profile is null)
        {
            Create(state.Wipe?.Version);
            // A start that finds no damaged file makes its new profile without this signal.
            if (damaged.Count > 0)
            {
                Dispatcher.Dispatch(new SignalEvent(ProfileEventSignal.UNREADABLE));
            }

            return;
        }

        ProfileManager.Initialize(state.Profile);
        // An earlier state lacks what was played after it was saved, so its time is logged and
        // dispatched.
        if (state.File == SavedStates.EARLIER)
        {
            var savedAt = Persistence.GetTime(state.File);
            Log.Warning($"[ProfileLoader] The game goes on from {savedAt}");
            Dispatcher.Dispatch(new EarlierStateEvent(EarlierStateEvent.CHOSEN, savedAt));
        }
    }

    private void Create(Version? installVersion)
    {
        var userID = Preferences.Current.GetText(Profile.ID_KEY, Device.UserID)!;
        // The manager must hold the new profile before the initializers run, so that they can
        // reach its records through it.
        ProfileManager.Initialize(new Profile(userID), isNew: true);
        foreach (var initializer in Initializers)
        {
            initializer.Initialize();
        }

        // Set after the initializers, so a version carried over from a wipe has the last word;
        // with null, the profile keeps the one it has.
        ProfileManager.Profile.InstallVersion = installVersion ?? ProfileManager.Profile.InstallVersion;
    }
}
