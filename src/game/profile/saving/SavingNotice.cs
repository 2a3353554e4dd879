using Core.Common;
using Core.Localization;
using Engine.Platform;

namespace Core.PlayerProfile;

/// <summary>Tells the player when their progress was lost or can't be saved, so that they can do something about it.</summary>
public sealed class SavingNotice
{
    private bool _isPlaying;
    private Func<string>? _loss;
    private bool _hasWarned;

    [Inject(Optional = true)]
    private ILocalizationManager? Texts { get; set; }

    [EventHandler(ProfileEventSignal.UNREADABLE)]
    private void OnUnreadable() => _loss = () => Say("profile.unreadable.text");

    [EventHandler(EarlierStateEvent.CHOSEN)]
    private void OnEarlierState(DateTime savedAt) => _loss = () => Say("profile.earlier.text", savedAt);

    [EventHandler(ApplicationEventSignal.STARTED)]
    private void OnStarted()
    {
        _isPlaying = true;
        if (_loss is not null)
        {
            SystemServices.Current.Ask(Say("profile.unreadable.title"), _loss(), Say("alert.popup.ok")).SafeForget();
        }
    }

    // It is told again and again; before there is a place to be in, nobody would read it.
    [EventHandler(ProfileEventSignal.UNSAVED)]
    private void OnUnsaved()
    {
        if (_isPlaying && !_hasWarned)
        {
            _hasWarned = true;
            SystemServices.Current.Ask(Say("profile.unsaved.title"), Say("profile.unsaved.text"), Say("alert.popup.ok")).SafeForget();
        }
    }

    [EventHandler(ProfileEventSignal.LOST)]
    private void OnLost() =>
        SystemServices.Current.Tell(Say("profile.unsaved.title"), Say("profile.lost.text"), Say("alert.popup.ok"));

    private string Say(string key, params object[] parameters) => Texts?.Localize(key, parameters) ?? key;
}
