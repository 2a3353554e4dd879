/*
 * Loads a location's view, builds the map from it, fills the map with entities and later takes it
 * all apart again. LoadResources fetches the assets config and the map template, and Initialize
 * relies on both. Initialize puts the map and camera into the model and context before it injects
 * the scene and populates the map. Sorting stays paused from the start of Initialize until
 * Populate ends. Exit calls the teardown methods in a fixed order, with Forget at the end because
 * the steps before it still read the model and the context.
 */
using Core.Common;
using Core.Diagnostic;
using Core.Items;
using Engine.Assets;
using Engine.Drawing;
using Game.Effects;
using Game.Expedition.Sorting;
using Game.Location;
using Game.Merge.Events;

namespace Game.Common;

/// <summary>How the location comes to life, and how it is given up.</summary>
public abstract partial class MergeGameState<TContext, THUD>
{
    /// <summary>
    /// Stays null when the assets config names no view, and CreateMap then throws.
    /// </summary>
    private ITemplate? _mapTemplate;

    [Inject]
    private IDiagnostic Diagnostic { get; set; } = null!;

    [Inject]
    private RechargeManager RechargeManager { get; set; } = null!;

    [Inject]
    private EffectsManager EffectsManager { get; set; } = null!;

    private static SortingSystem Sorting => SortingSystem.Instance!;

    protected override async Flow LoadResources()
    {
        DemandFiles();
        await NextPicture();
        Model.ServeTexts();
        Model.AssetsConfig = await AssetStore.Current.Load<LocationAssetsConfig>(Model.Config.Map!);
        _mapTemplate = Model.AssetsConfig?.LocationView is { } view ? await AssetStore.Current.Load<ITemplate>(view) : null;
    }

    protected override async Flow Initialize()
    {
        Diagnostic.SetTag("MLocation", LocationID);
        // No entity is in yet. Populate forces one sort when they are, and sets the state to
        // Normal.
        Sorting.State = SortingSystem.SortingState.Paused;
        var map = await CreateMap();
        RechargeManager.Register(Model.Config.Rechargeables, Model.Record.Rechargeables);
        EffectsManager.Initialize();

        Model.Map = map;
        Model.MapCamera = Camera.Main;
        // Has to come before the injections below, since the context's Config and Record are read
        // through this model and throw without it.
        Context.Model = Model;
        Context.LocationBase = map;
        // Neither can be null here: CreateMap throws without a template, and a template is only
        // loaded when the config names a view.
        Context.LocationGuid = Model.AssetsConfig!.LocationView!.Guid;
        ContainerContext.Instance.InjectSceneObject(map.SceneObject);
        ContainerContext.Instance.Inject(Controller);
        await map.InitializeAsync();
        await Populate(map);
        DemandFiles();

        LocationManager.SetDestination(LocationID);
        await NextPicture();
        await Controller.Initialize();
        SendLocationEvent(LocationEvent.ENTERED);
    }

    /// <summary>Changes what is saved of the location because the player has come.</summary>
    protected virtual void Arrive()
    {
    }

    /// <summary>Waited for between all that takes long: the loading screen wants to move on.</summary>
    private static Flow NextPicture() => Flow.NextFrame();

    // What is saved of things that now seem to be gone would go, too. Some files are only read while the map is made.
    private void DemandFiles()
    {
        if (Model.Config.FindLost() is { } lost)
        {
            throw new InvalidOperationException($"{LocationID} lacks {lost}.");
        }
    }

    private async Flow<Expedition.Maps.Map> CreateMap()
    {
        var view = _mapTemplate?.Build() ?? throw new InvalidOperationException($"{LocationID} has no map.");
        // The view enters the scene switched off and is switched on a frame later, which spreads
        // the work over two frames.
        view.SetActive(false);
        LoadedScenes.Current.Active.Add(view);

        await NextPicture();
        view.SetActive(true);
        return view.Get<Expedition.Maps.Map>()!;
    }

    private async Flow Populate(Expedition.Maps.Map map)
    {
        // Comes before the entities and the ENTER event, so both already meet the changed record.
        Arrive();
        try
        {
            var data = LoadMapData();
            Model.PrepareBoard();
            SendLocationEvent(LocationEvent.ENTER);
            Dispatcher.Dispatch(new MergeEvent(MergeEvent.MERGE_RECORD_READY));
            await CreateEntitiesAsync(data, map);
        }
        finally
        {
            // Also runs when an entity or the map data fails, or sorting would stay paused. Try
            // keeps a failed sort from skipping the two lines below.
            await Try(() => Sorting.ForceSortAsync());
            Sorting.State = SortingSystem.SortingState.Normal;
            map.BuildNavigationGraph();
        }
    }

    private async Flow LeaveScene()
    {
        // Context can be null when the visit broke off early, as Exit also cleans up after a
        // failed entry.
        Context?.MergeScreen = null;
        await base.Exit();
    }

    private static void EndSorting()
    {
        Sorting.State = SortingSystem.SortingState.Disabled;
        Sorting.Clear();
    }

    private async Flow ReleaseMap()
    {
        // Initialize sets the map only after building it, so a visit that failed sooner has
        // nothing to release. A failing stop is logged and the release still happens.
        if (Model.Map is { } map)
        {
            await Try(() => map.StopAsync());
            await map.ReleaseAsync();
        }
    }

    private void Forget()
    {
        _mapTemplate = null;
        Model.AssetsConfig = null;
        Model.Map = null;
        Model.MapCamera = null;
        Context?.LocationBase = null;
        Context?.Model = null;
    }
}
