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

    public override async Flow Exit()
    {
        SendLocationEvent(LocationEvent.EXITING);

        // Without a scene it was never entered.
        if (Context is not null)
        {
            Context.Dispose();
            await Controller.Unload();
            Context.MergeScreen = null;
        }

        await base.Exit();
        ReleaseMap();
        SendLocationEvent(LocationEvent.EXIT);
    }

    protected override async Flow ShowHUD()
    {
        await Flow.WhenAll(CreateMergeBoard(), CreateUIEffectsContainer());
        await base.ShowHUD();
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
