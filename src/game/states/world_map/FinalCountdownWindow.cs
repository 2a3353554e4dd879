/*
 * Asks whether to leave a passed island for a new one. The window only turns its two buttons into
 * calls on the model, which works through LocationManager and the state manager. Going on puts the
 * passed island on its end timer, marks the next one as not passed and enters it. Staying just
 * hides the window, so the passed island keeps its state and the question can come again.
 */
using Core.GameState;
using Core.Localization;
using Core.UI.Components;
using Core.UI.Components.Window;
using Engine.Assets;
using Engine.Text;
using Engine.Ui;
using Game.Core;
using Game.Location;
using Game.Look;
using Game.UI;

namespace Game.Map.FinalCountdown;

/// <summary>The choice between a finished island and a new one.</summary>
public sealed class FinalCountdownModel(string passedLocationId, string nextLocationId) : WindowModel(FinalCountdownWindow.Address)
{
    [Inject]
    private IGameStateManager StateManager { get; set; } = null!;

    [Inject]
    private LocationManager LocationManager { get; set; } = null!;

    /// <summary>
    /// The name in the config is a localization key, which is why the window wraps it in a
    /// LocalizationText.
    /// </summary>
    public string GetLocationName() => LocationManager.Get(passedLocationId).Config.Name;

    public void SetEndLocationTimer() => LocationManager.PutTheLocationOnEndTimer(passedLocationId);

    public void OpenNext()
    {
        LocationManager.SetLocationAsNotPassed(nextLocationId);
        GoToExpedition(nextLocationId);
    }

    private void GoToExpedition(string id)
    {
        // The destination is set before the state is entered. The entry isn't awaited, so
        // OnContinueClick goes on to hide the window at once.
        LocationManager.SetDestination(id);
        StateManager.Enter<CoreState, JumpScreenTransition>(LocationManager.Get(id)).SafeForget();
    }
}

/// <summary>Says that the island left behind stays open for one more day.</summary>
[Template(Address)]
public sealed class FinalCountdownWindow : Window<FinalCountdownModel>
{
    public const string Address = "Assets/GameAssets/UI/Map/FinalCountdownWindow";

    private LocalizationModule _ableTextLocalizationModule = null!;

    protected override Flow Initialize()
    {
        // Done here and not in Build, because the name comes from the model.
        _ableTextLocalizationModule.UpdateParameters([new LocalizationText(Model.GetLocationName())]);
        return Flow.Completed;
    }

    private static SceneObject Build()
    {
        var window = Ui.New("FinalCountdownWindow");
        var view = window.Add<FinalCountdownWindow>();
        var page = window.Window("map.countdown.title", 640 * Sizes.Unit, 470 * Sizes.Unit).Vertical(1.5f * Sizes.Gap);
        view._ableTextLocalizationModule = page.Child("Text").Size(520 * Sizes.Unit, 130 * Sizes.Unit)
            .Body("map.countdown.text").AlignText(TextAlign.Center).Get<LocalizationModule>();
        page.Child("Continue").GreenButton("map.countdown.go", view.OnContinueClick);
        page.Child("Stay").BlueButton("map.countdown.stay", view.OnStayHereClick);
        return window;
    }

    private void OnContinueClick()
    {
        // The old island gets its end timer before OpenNext starts the change to the new one.
        Model.SetEndLocationTimer();
        Model.OpenNext();
        Hide().SafeForget();
    }

    private void OnStayHereClick() => Hide().SafeForget();
}
