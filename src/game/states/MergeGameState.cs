using Core.GameState;
using Core.UI;
using Game.Location;
using Game.Merge;
using Game.UI;

namespace Game.Common;

/// <summary>Shows one location: its map, its merge board and its HUD. The next start of the game leads there again.</summary>
public abstract partial class MergeGameState<TContext, THUD> : GameState<TContext, THUD>
    where TContext : MergeStateContext
    where THUD : UIComponent, IHud
{
    protected override IReadOnlyList<string> AudioConfigs =>
    [
        "Assets/GameAssets/Common/Configs/AudioConfig",
        "Assets/GameAssets/Expeditions/Shared/Configs/G_000SH_AudioConfig",
    ];

    protected abstract string LocationID { get; }

    /// <summary>Holds the services that work with the location's objects.</summary>
    protected abstract LocationController Controller { get; }

    protected IMergeExpeditionModel Model => field ??= LocationManager.Get<IMergeExpeditionModel>(LocationID)
        ?? throw new InvalidOperationException($"{LocationID} has no merge board.");

    [Inject]
    private LocationManager LocationManager { get; set; } = null!;

    [Inject]
    private EventDispatcher Dispatcher { get; set; } = null!;

    /// <summary>Also ends a visit that failed on the way in, so each step is taken whatever became of those before it.</summary>
    public sealed override async Flow Exit()
    {
        // What breaks off with the place must not make room for more work there.
        await Try(() => Executor?.Terminate() ?? Flow.Completed);
        Try(() => SendLocationEvent(LocationEvent.EXITING));
        Try(() => Context?.Dispose());
        await Try(() => Context?.Model is null ? Flow.Completed : Controller.Unload());
        await Try(LeaveScene);
        Try(EndSorting);
        Try(() => RechargeManager.Unregister(Model.Config.Rechargeables));
        await Try(ReleaseMap);
        Try(() => Model.Dispose());
        Try(() => SendLocationEvent(LocationEvent.EXIT));
        Forget();
    }

    protected override async Flow ShowHUD()
    {
        await NextPicture();
        await Flow.WhenAll(CreateMergeBoard(), CreateUIEffectsContainer());
        await base.ShowHUD();
    }

    private static void Try(Action step)
    {
        try
        {
            step();
        }
        catch (Exception error)
        {
            Log.Exception(error);
        }
    }

    private static async Flow Try(Func<Flow> step)
    {
        try
        {
            await step();
        }
        catch (Exception error)
        {
            Log.Exception(error);
        }
    }

    private async Flow CreateMergeBoard() => Context.MergeScreen = await UIManager!.CreateUI<MergeScreen>(MergeScreen.Address);

    private async Flow CreateUIEffectsContainer()
    {
        if (await UIManager!.CreateUI<UIEffectsContainer>(UIEffectsContainer.Address) is { } container)
        {
            container.Show().SafeForget();
            Context.UIEffectsContainer = container.Transform;
        }
    }

    private void SendLocationEvent(string type) => Dispatcher.Dispatch(new LocationEvent(type, LocationID));
}
