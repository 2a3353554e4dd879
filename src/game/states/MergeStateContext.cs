/*
 * Carries the model, map, merge screen and effects container of the current visit to whatever asks
 * for one of its interfaces. The state sets Model and LocationBase on the way in and clears them
 * on the way out. The explicit interface members read through Model, so while it is unset some of
 * them throw and others give null.
 */
using Core.GameState;
using Game.Expedition;
using Game.Kovra;
using Game.Location;
using Game.Merge;
using Game.Merge.Configs;
using Game.Processes;
using Game.Quests;
using Game.UI;
using Game.UI.UIFlyManager;

namespace Game.Common;

/// <summary>The location that the player is in, for everything in its scene. The state fills it when it enters.</summary>
public abstract class MergeStateContext
    : IGameStateContext, ILocationContext, IExpeditionContext, IMergeExpeditionContext, IMergeContext, IWorldViewContainer, IQuestProvider, IDisposable
{
    private CancellationTokenSource? _cancellationTokenSource = new();

    public abstract string AnalyticsSource { get; }

    public Transform? UIEffectsContainer { get; set; }

    /// <summary>
    /// Set once the map is built. Exit takes null as the sign that the controller has nothing to
    /// unload.
    /// </summary>
    public IMergeExpeditionModel? Model { get; set; }

    public CancellationTokenSource? CancellationTokenSource => _cancellationTokenSource;

    public string LocationGuid { get; set; } = "";

    public ILocationBase? LocationBase { get; set; }

    public bool IsBoardOpen { get; set; }

    public MergeScreen? MergeScreen { get; set; }

    /// <summary>
    /// Throws while Model is null, whereas AssetsConfig below gives null then, and also for a
    /// config of another type.
    /// </summary>
    MergeExpeditionConfig IMergeContext.Config => Model!.Config;

    MergeExpeditionAssetsConfig? IMergeContext.AssetsConfig => Model?.AssetsConfig as MergeExpeditionAssetsConfig;

    MergeRecord IMergeContext.Record => Model!.Record.MergeRecord;

    ILocationModel? ILocationContext.LocationModel => Model;

    IExpeditionModel? IExpeditionContext.Model => Model;

    QuestProfile IQuestProvider.Profile => Model!.Record.QuestProfile;

    IReadOnlyList<QuestSettings>? IQuestProvider.Quests => (Model?.AssetsConfig as ExpeditionAssetsConfig)?.Quests;

    /// <summary>
    /// Needs the map as well as the model, so it can be read only between Initialize and Forget.
    /// </summary>
    Transform IWorldViewContainer.Container => Model!.Map!.Transform;

    [Inject]
    private IReadOnlyList<IProcessManager> ProcessManagers { get; set; } = null!;

    /// <summary>Ends the work of this visit. The scene's end disposes the rest.</summary>
    public void Dispose()
    {
        // Cancelled first, so that running work learns of the end before the managers are
        // disposed.
        CancelAndDispose(ref _cancellationTokenSource);
        foreach (var manager in ProcessManagers)
        {
            manager.Dispose();
        }
    }
}
