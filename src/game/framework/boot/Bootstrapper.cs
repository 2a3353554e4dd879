/*
 * Starts the game and reports each stage, and each change of the application's state, as a signal.
 * Injection subscribes to the application's events and sends INITIAL. OnStart then sets off two
 * flows: StartGame enters the first state and waits for the required services, while StartServices
 * begins their setup a frame later. When they are ready, GameStarter chooses the first place, and
 * STARTED follows. A failure on the way ends in GiveUp, which tells the player and quits.
 */
using Core.Common;
using Core.Common.Components;
using Core.GameState;
using Core.Localization;
using Core.Setup;
using Engine.Platform;
using Game.UI.Transition;

namespace Game;

/// <summary>Brings the game up, and from then on tells it when the player looks away, comes back or leaves.</summary>
public sealed class Bootstrapper : ComponentSingleton<Bootstrapper>
{
    /// <summary>
    /// One failure can arrive twice, as a FAILED event and as an exception. The flag is set before
    /// the question is awaited, so the player is asked once.
    /// </summary>
    private bool _hasGivenUp;

    [Inject]
    private EventDispatcher Dispatcher { get; set; } = null!;

    [Inject]
    private IGameStateManager StateManager { get; set; } = null!;

    [Inject]
    private ISetupManager SetupManager { get; set; } = null!;

    [Inject]
    private GameStarter GameStarter { get; set; } = null!;

    [Inject]
    private ILocalizationManager Texts { get; set; } = null!;

    protected override void Initialize()
    {
        SystemServices.Current.KeepAwake(true);
        Application.Current.LowMemory += () => Log.Info("------------------------ LOW MEMORY ------------------------");
    }

    protected override void OnStart()
    {
        StartGame().SafeForget();
        StartServices().SafeForget();
    }

    [Inject]
    private void Inject()
    {
        // Subscribed at injection and not in OnStart, so that these signals are passed on from
        // INITIAL onwards.
        Application.Current.PauseChanged += paused => Tell(paused ? ApplicationEventSignal.PAUSE : ApplicationEventSignal.RESUME);
        Application.Current.FocusChanged += focus => Tell(focus ? ApplicationEventSignal.FOCUS : ApplicationEventSignal.UNFOCUS);
        Application.Current.Quitting += () => Tell(ApplicationEventSignal.QUIT);
        Tell(ApplicationEventSignal.INITIAL);
    }

    private async Flow StartGame()
    {
        await StateManager.Enter<InitState, InitialTransition>();
        Tell(ApplicationEventSignal.STARTUP);
        // Depends on StartServices, which runs alongside. There is no time limit: the wait ends
        // when the required services are ready or this component is destroyed.
        await Flow.WaitUntil(() => SetupManager.IsReady(RequiredSetup.ID_LIST), DestroyToken);
        Tell(ApplicationEventSignal.SETUPED);
        try
        {
            // Cancellation isn't treated as a failure: it passes the catch, and the player sees no
            // message.
            await GameStarter.Start();
        }
        catch (Exception error) when (error is not OperationCanceledException)
        {
            // Not awaited, so the exception goes on at once while the question is still open.
            // Because it is thrown again, STARTED isn't sent.
            GiveUp(error.Message).SafeForget();
            throw;
        }

        Tell(ApplicationEventSignal.STARTED);
    }

    [EventHandler(GameStateEvent.FAILED)]
    private void OnStateFailed(Type currState) => GiveUp(currState.Name).SafeForget();

    // Without a place to be in, the player can do nothing but leave, and should know why.
    private async Flow GiveUp(string missing)
    {
        if (!_hasGivenUp)
        {
            _hasGivenUp = true;
            await SystemServices.Current.Ask(
                Texts.Localize("loading.failed.title"), Texts.Localize("loading.failed.text", [missing]), Texts.Localize("loading.failed.quit"));
            // Reached only after the question is answered, so the player has time to read the
            // reason.
            Application.Current.Quit();
        }
    }

    // The loading screen is seen first: most services are ready within the call, and the frame waits for them.
    private async Flow StartServices()
    {
        await Flow.NextFrame(DestroyToken);
        SetupManager.Setup();
    }

    private void Tell(string signal) => Dispatcher.Dispatch(new SignalEvent(signal));
}
