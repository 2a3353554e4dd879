/*
 * Reports level events and keeps the global_level parameter in step, when the profile is loaded
 * and with each TrackEvent.
 */
using Core.Analytics;
using Core.PlayerProfile;

namespace Game.Profile.Analytics;

public sealed class LevelUpTracker
{
    public const string LEVEL_UP_ACTION = "levelup";

    private const string Level = "global_level";

    [Inject]
    private IProfileManager ProfileManager { get; set; } = null!;

    [Inject]
    private KTS KTS { get; set; } = null!;

    public void TrackEvent(string action, int level, string payload)
    {
        KTS.LogEvent(action, new() { ["level"] = level, ["payload"] = payload });
        // Set only after the event has been logged; the event brings its own level.
        KTS.SetParameter(Level, level);
    }

    [EventHandler(ProfileEventSignal.LOADED)]
    private void OnProfileLoaded() => KTS.SetParameter(Level, ProfileManager.Get<PlayerRecord>().Level);
}
