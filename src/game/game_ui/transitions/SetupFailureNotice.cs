/*
 * Tells the player on the loading screen that a required setup has failed. AddTo builds the card
 * and hides it, OnFailure fills in the texts and shows it, and Retry hides it and hands over to
 * the setup manager. The component sits on the outer element and only the card inside is switched
 * off, so the notice's own object stays active while nothing is seen.
 */
using Core.Localization;
using Core.Setup;
using Engine.Platform;
using Engine.Text;
using Engine.Ui;
using Game.Look;

namespace Game.UI.Transition;

/// <summary>Says what could not be loaded when the game can't begin without it, and offers to try again or to leave.</summary>
public sealed class SetupFailureNotice : Component
{
    private SceneObject _card = null!;
    private Label _title = null!;
    private Label _message = null!;
    private Label _retry = null!;
    private Label _quit = null!;

    [Inject]
    private ISetupManager SetupManager { get; set; } = null!;

    [Inject(Optional = true)]
    private ILocalizationManager? LocalizationManager { get; set; }

    public static void AddTo(Ui screen)
    {
        var element = screen.Child("Failure").Size(1150, 620);
        var notice = element.Add<SetupFailureNotice>();
        var card = element.Child("Card").Fill().Image("ui/panel_window").Vertical(Sizes.Gap, new(80, 70, 80, 70));
        notice._card = card;
        notice._title = card.Child("Title").Heading().Get<Label>();
        notice._message = card.Child("Message").Size(980, 190).Body().AlignText(TextAlign.Center).Get<Label>();
        var buttons = card.Child("Buttons").Horizontal(Sizes.Gap);
        // The captions stay empty until OnFailure, when it can be told whether localization is
        // ready or the English texts are needed.
        notice._quit = buttons.Child("Quit").GreyButton(default, Application.Current.Quit).Caption("");
        notice._retry = buttons.Child("Retry").GreenButton(default, notice.Retry).Caption("");
        card.Hidden();
    }

    [EventHandler(SetupEvent.FAILURE)]
    public void OnFailure(SetupEvent @event)
    {
        // One required ID is enough: an event with one required and one optional ID shows the card
        // and names both, while one with only optional IDs changes nothing.
        if (!@event.SetupIDs.Any(RequiredSetup.ID_LIST.Contains))
        {
            return;
        }

        _title.Text = Say("loading.failed.title", "The game can't start");
        _message.Text = string.Format(
            Say("loading.failed.text", "This could not be loaded: {0}"), string.Join(", ", @event.SetupIDs));
        _retry.Text = Say("loading.failed.retry", "Try again");
        _quit.Text = Say("loading.failed.quit", "Quit");
        _card.SetActive(true);
    }

    // The texts themselves may be what is missing.
    private string Say(string key, string english) =>
        LocalizationManager is not null && SetupManager.IsReady(SetupID.Localization) ? LocalizationManager.Localize(key) : english;

    /// <summary>
    /// The card is hidden before the retry starts, so that a failure reported during the call can
    /// show it again instead of being hidden afterwards.
    /// </summary>
    private void Retry()
    {
        _card.SetActive(false);
        SetupManager.Retry();
    }
}
