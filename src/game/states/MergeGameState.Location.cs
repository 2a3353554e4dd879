using Core.Common;
using Core.Diagnostic;
using Core.Items;
using Engine.Assets;
using Engine.Drawing;
using Game.Effects;
using Game.Expedition.Maps;
using Game.Location;
using Game.Merge.Events;

namespace Game.Common;

/// <summary>How the location comes to life, and how it is given up.</summary>
public abstract partial class MergeGameState<TContext, THUD>
{
    [Inject]
    private IDiagnostic Diagnostic { get; set; } = null!;

    [Inject]
    private RechargeManager RechargeManager { get; set; } = null!;

    [Inject]
    private EffectsManager EffectsManager { get; set; } = null!;

    protected override async Flow LoadResources() =>
        Model.AssetsConfig = await AssetStore.Current.Load<LocationAssetsConfig>(Model.Config.Map!);

    protected override async Flow Initialize()
    {
        Diagnostic.SetTag("MLocation", LocationID);
        var map = await CreateMap();
        RechargeManager.Register(Model.Config.Rechargeables, Model.Record.Rechargeables);
        EffectsManager.Initialize();

        Model.Map = map;
        Model.MapCamera = Camera.Main;
        Context.Model = Model;
        Context.LocationBase = map;
        Context.LocationGuid = Model.AssetsConfig!.LocationView!.Guid;
        ContainerContext.Instance.Container!.InjectTree(map.SceneObject);
        await map.InitializeAsync();
        Model.Record.LastVisit = TimeMachine.NowUnixSeconds();

        Model.PrepareBoard();
        SendLocationEvent(LocationEvent.ENTER);
        Dispatcher.Dispatch(new MergeEvent(MergeEvent.MERGE_RECORD_READY));
        await CreateEntitiesAsync(LoadMapData(), map, Model.Record);
        map.BuildNavigationGraph();

        LocationManager.SetDestination(LocationID);
        ContainerContext.Instance.Inject(Controller);
        await Controller.Initialize();
        SendLocationEvent(LocationEvent.ENTERED);
    }

    private async Flow<Map> CreateMap()
    {
        var template = await AssetStore.Current.Load<ITemplate>(Model.AssetsConfig!.LocationView!)
            ?? throw new InvalidOperationException($"{LocationID} has no map.");
        var view = template.Build();
        view.SetActive(false);
        LoadedScenes.Current.Active.Add(view);

        // Building takes long, and the loading screen wants to move on.
        await Flow.NextFrame();
        view.SetActive(true);
        return view.Get<Map>()!;
    }

    private void ReleaseMap()
    {
        RechargeManager.Unregister(Model.Config.Rechargeables);
        Model.AssetsConfig = null;
        Model.Map = null;
        Model.MapCamera = null;
        if (Context is not null)
        {
            Context.LocationBase = null;
        }
    }
}
