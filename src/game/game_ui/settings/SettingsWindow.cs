/*
 * Lets the player switch music and sound, step through languages and copy their id. Handlers
 * change the audio or localization manager directly, then ShowChoices redraws from those managers,
 * so the window keeps no choices of its own. The HUD is hidden while the window is shown, and
 * opening and closing are tracked.
 */
using Core.Audio;
using Core.Build;
using Core.Localization;
using Core.PlayerProfile;
using Core.UI.Components;
using Core.UI.Components.HUD;
using Core.UI.Components.Window;
using Core.UI.StateView;
using Engine.Platform;
using Engine.Text;
using Game.UI.Alert;

namespace Game.Settings;

public sealed class SettingsModel() : WindowModel(SettingsWindow.Address);

/// <summary>What the player can choose takes effect at once.</summary>
public sealed partial class SettingsWindow : Window<SettingsModel>
{
    // Letters of the player's id in one line, or it would be wider than its row.
    private const int IdLine = 16;

    /// <summary>
    /// These views are assigned by Build in the template, before Initialize uses them.
    /// </summary>
    private StateViewContainer _musicContainer = null!;
    private StateViewContainer _soundContainer = null!;
    private LocalizationModule _language = null!;
    private Label _userID = null!;
    private LocalizationModule _version = null!;

    [Inject]
    private IProfileManager ProfileManager { get; set; } = null!;

    [Inject]
    private AlertManager AlertManager { get; set; } = null!;

    [Inject]
    private IAudioManager AudioManager { get; set; } = null!;

    [Inject]
    private LocalizationManager LocalizationManager { get; set; } = null!;

    [Inject]
    private SettingsTracker SettingsTracker { get; set; } = null!;

    [Inject]
    private EventDispatcher Dispatcher { get; set; } = null!;

    protected override Flow Initialize()
    {
        // Cuts the id into lines of at most 16 letters: one of 36 becomes lines of 16, 16 and 4. A
        // shorter id stays on one line.
        _userID.Text = string.Join('\n', ProfileManager.UserID.Chunk(IdLine).Select(part => new string(part)));
        _version.UpdateParameters([$"{BuildConstants.ApplicationVersion}.{BuildConstants.BundleVersionCode}"]);
        ShowChoices();
        return Flow.Completed;
    }

    protected override Flow ShowInitiation()
    {
        // Paired with the SHOW in HideInitiation; without that the HUD would stay hidden after the
        // window has gone.
        Dispatcher.Dispatch(new HUDEvent(HUDEvent.HIDE));
        return base.ShowInitiation();
    }

    protected override Flow ShowCompletion()
    {
        Track(SettingsTracker.OPEN_SETTINGS_WINDOW);
        return base.ShowCompletion();
    }

    protected override Flow HideInitiation()
    {
        Dispatcher.Dispatch(new HUDEvent(HUDEvent.SHOW));
        return base.HideInitiation();
    }

    protected override Flow HideCompletion()
    {
        // Sends the choices as they are on closing, so that comparing them with those sent on
        // opening tells what the visit changed.
        Track(SettingsTracker.HIDE_SETTINGS_WINDOW);
        return base.HideCompletion();
    }

    private void OnUserIdCopy()
    {
        // Taken from the profile and not from the label, whose text has line breaks in it.
        SystemServices.Current.Clipboard = ProfileManager.UserID;
        // The overlay kind is used because its canvas lies above the window that is still open.
        AlertManager.ShowAlert(new AlertOverlayModel("settings.id.copied")).SafeForget();
    }

    private void OnMusicToggle()
    {
        // Flips what the manager holds, not what the switch shows, so the two can't drift apart.
        AudioManager.Music = !AudioManager.Music;
        ShowChoices();
    }

    private void OnSoundToggle()
    {
        AudioManager.Sound = !AudioManager.Sound;
        ShowChoices();
    }

    private void OnLanguageStep(int step)
    {
        var locales = LocalizationManager.Locales.ToList();
        // Is -1 when stepping back from the first language, and equals the count when stepping on
        // from the last.
        var next = locales.IndexOf(LocalizationManager.ShownLocale) + step;
        // Adding the count before the remainder keeps the index from going negative: with three
        // languages, -1 becomes 2 and 3 becomes 0, so the arrows go round.
        LocalizationManager.Set(locales[(next + locales.Count) % locales.Count]);
        ShowChoices();
    }

    /// <summary>
    /// Has to run after each change, since nothing here listens to the managers.
    /// </summary>
    private void ShowChoices()
    {
        _musicContainer.State = AudioManager.Music ? "On" : "Off";
        _soundContainer.State = AudioManager.Sound ? "On" : "Off";
        // The name is itself a localized text, so each locale offered needs a key of the form
        // "language." plus its name.
        _language.UpdateKey($"language.{LocalizationManager.ShownLocale}");
    }

    private void Track(string action) =>
        SettingsTracker.TrackWindowOpenClose(action, AudioManager.Music, AudioManager.Sound);
}
