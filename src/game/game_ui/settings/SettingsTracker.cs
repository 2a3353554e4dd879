/*
 * Logs the opening and closing of the settings, each with the current sound and music choices, and
 * registers the tracker in the container.
 */
using Core.Analytics;

namespace Game.Settings;

public sealed class SettingsTracker
{
    public const string OPEN_SETTINGS_WINDOW = "settings_open";
    public const string HIDE_SETTINGS_WINDOW = "settings_hide";

    [Inject]
    private KTS KTS { get; set; } = null!;

    /// <summary>
    /// Both flags are plain booleans, music first, so the compiler won't notice a swapped call.
    /// </summary>
    public void TrackWindowOpenClose(string action, bool isMusicOn, bool isSoundOn) =>
        KTS.LogEvent(action, new() { ["sound_on"] = isSoundOn, ["music_on"] = isMusicOn });
}

public sealed class SettingsInstaller : Installer
{
    public override void Install() => Container.Add<SettingsTracker>().Eager();
}
