using Core.Diagnostic;
using Core.GameState;
using Core.UI;
using Game.Location;

namespace Game.Common;

/// <summary>Shows one location. The next start of the game leads there again.</summary>
public abstract class MergeGameState<TContext, THUD> : GameState<TContext, THUD>
    where TContext : class, IGameStateContext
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

    protected override Flow Initialize()
    {
        Diagnostic.SetTag("MLocation", LocationID);
        LocationManager.SetDestination(LocationID);
        return Flow.Completed;
    }
}
