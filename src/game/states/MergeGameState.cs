using Core.Diagnostic;
using Core.GameState;
using Core.UI;
using Game.Effects;
using Game.Kovra;
using Game.Location;
using Game.Merge;
using Game.Merge.Events;
using Game.UI;

namespace Game.Common;

/// <summary>Shows one location. The next start of the game leads there again.</summary>
public abstract class MergeGameState<TContext, THUD> : GameState<TContext, THUD>
    where TContext : MergeStateContext
    where THUD : UIComponent, IHud
{
    protected override IReadOnlyList<string> AudioConfigs =>
    [
        "Assets/GameAssets/Common/Configs/AudioConfig",
        "Assets/GameAssets/Expeditions/Shared/Configs/G_000SH_AudioConfig",
        Music,
    ];

    /// <summary>The address of the audio config with the place's own music.</summary>
    protected abstract string Music { get; }

    protected abstract string LocationID { get; }

    [Inject]
    private LocationManager LocationManager { get; set; } = null!;

    [Inject]
    private IDiagnostic Diagnostic { get; set; } = null!;

    [Inject]
    private EventDispatcher Dispatcher { get; set; } = null!;

    [Inject]
    private EffectsManager EffectsManager { get; set; } = null!;

    protected override Flow Initialize()
    {
        Diagnostic.SetTag("MLocation", LocationID);
        LocationManager.SetDestination(LocationID);
        Context.Model = LocationManager.Get<IMergeExpeditionModel>(LocationID)!;
        EffectsManager.Initialize();
        PrepareBoard(Context.Model.Record.MergeRecord);
        return Flow.Completed;
    }

    protected override async Flow ShowHUD()
    {
        Context.MergeScreen = await UIManager!.CreateUI<MergeScreen>(MergeScreen.TEMPLATE);
        await base.ShowHUD();
        Context.UIEffectsContainer = UIManager.CanvasRect;
    }

    private void PrepareBoard(MergeRecord board)
    {
        if (!board.IsReady)
        {
            board.CreateRecords(Context.Model.Config.MergeBoard.Create());
        }

        board.Initialize();
        Dispatcher.Dispatch(new MergeEvent(MergeEvent.MERGE_RECORD_READY));
    }
}
