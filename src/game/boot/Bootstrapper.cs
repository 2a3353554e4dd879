using Core.Common;
using Core.Common.Components;
using Core.GameState;
using Core.Setup;
using Engine.Drawing;
using Engine.Platform;
using Game.UI.Transition;

namespace Game;

/// <summary>Brings the game up, and from then on tells it when the player looks away, comes back or leaves.</summary>
public sealed class Bootstrapper : ComponentSingleton<Bootstrapper>
{
    [Inject]
    private EventDispatcher Dispatcher { get; set; } = null!;

    [Inject]
    private IGameStateManager StateManager { get; set; } = null!;

    [Inject]
    private ISetupManager SetupManager { get; set; } = null!;

    [Inject]
    private GameStarter GameStarter { get; set; } = null!;

    [Inject]
    private WayBack WayBack { get; set; } = null!;

    protected override void Initialize()
    {
        SystemServices.Current.KeepAwake(true);
        Application.Current.PauseChanged += paused => SystemServices.Current.KeepAwake(!paused);
        Application.Current.LowMemory += () => Log.Info("------------------------ LOW MEMORY ------------------------");
    }

    protected override void OnStart() => StartGame().SafeForget();

    [Inject]
    private void Inject()
    {
        Application.Current.PauseChanged += paused => Tell(paused ? ApplicationEventSignal.PAUSE : ApplicationEventSignal.RESUME);
        Application.Current.FocusChanged += focus => Tell(focus ? ApplicationEventSignal.FOCUS : ApplicationEventSignal.UNFOCUS);
        Application.Current.Quitting += () => Tell(ApplicationEventSignal.QUIT);
        Tell(ApplicationEventSignal.INITIAL);
    }

    private async Flow StartGame()
    {
        await ShowLoadingScreen();
        Tell(ApplicationEventSignal.STARTUP);
        _ = Task.Run(ModelStore.Prepare);

        // The loading screen is seen first: most services are ready within the call, and the frame waits for them.
        await Flow.NextFrame(DestroyToken);
        SetupManager.Setup();
        await Flow.WaitUntil(() => SetupManager.IsReady(RequiredSetup.ID_LIST), DestroyToken);
        Tell(ApplicationEventSignal.SETUPED);
        try
        {
            await GameStarter.Start();
        }
        catch (Exception error) when (error is not OperationCanceledException)
        {
            Log.Exception(error, $"The place to go on in can't be entered: {error.Message}");
            if (!await WayBack.Lead())
            {
                return;
            }
        }

        Tell(ApplicationEventSignal.STARTED);
    }

    private async Flow ShowLoadingScreen()
    {
        try
        {
            await StateManager.Enter<InitState, InitialTransition>();
        }
        catch (Exception error) when (error is not OperationCanceledException)
        {
            // Once there are texts and a saved game, the first place can't be entered either, and the player is told why.
            Log.Exception(error, $"There is no loading screen: {error.Message}");
        }
    }

    private void Tell(string signal) => Dispatcher.Dispatch(new SignalEvent(signal));
}
