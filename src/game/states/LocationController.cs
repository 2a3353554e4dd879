using Game.Crafting;
using Game.Expedition.Characters;
using Game.Expedition.Navigation;
using Game.Expedition.Search.Strategy;
using Game.Merge;
using Game.Meta.Buildings;
using Game.Processes;
using Game.Quests;
using Game.Search;
using Game.Search.Strategy;
using Game.TamselECS;
using Game.Tutorial;

namespace Game.Common;

/// <summary>Starts the services that need a location's objects, and stops them while these are still there.</summary>
public abstract class LocationController
{
    [Inject]
    private IEcsController EcsController { get; set; } = null!;

    [Inject]
    private NavigationManager NavigationManager { get; set; } = null!;

    [Inject]
    private CharactersManager CharactersManager { get; set; } = null!;

    [Inject]
    private QuestManager QuestManager { get; set; } = null!;

    [Inject]
    private IReadOnlyList<IProcessManager> ProcessManagers { get; set; } = null!;

    [Inject]
    private CraftingManager CraftingManager { get; set; } = null!;

    [Inject]
    private BuildingProcessesController BuildingProcessesController { get; set; } = null!;

    [Inject]
    private SearchService SearchService { get; set; } = null!;

    [Inject]
    private TutorialManager TutorialManager { get; set; } = null!;

    [Inject]
    private IMergeContext Context { get; set; } = null!;

    [Inject]
    private Container Container { get; set; } = null!;

    private TutorialConfig? Tutorials => Context.AssetsConfig?.TutorialConfig;

    /// <summary>Each step may rely on those before it.</summary>
    public async Flow Initialize()
    {
        EcsController.Initialize();
        NavigationManager.Initialize();
        CharactersManager.Initialize();
        RegisterSearchStrategies();
        await QuestManager.Initialize();
        InitializeOwnServices();
        foreach (var manager in ProcessManagers)
        {
            manager.Initialize();
        }

        CraftingManager.Initialize();
        BuildingProcessesController.Initialize();
        TutorialManager.Register(Tutorials);
    }

    public virtual Flow Unload()
    {
        TutorialManager.Unregister(Tutorials);
        return Flow.Completed;
    }

    /// <summary>Starts what only this kind of location has, before work on the map goes on.</summary>
    protected virtual void InitializeOwnServices()
    {
    }

    // While quests load, things of the map answer already, and new orders ask for what can be found.
    private void RegisterSearchStrategies()
    {
        Register<SearchItemOnBoardStrategy>();
        Register<SearchQuestItemStrategy>();
        Register<SearchItemOnMapStrategy>();
        Register<SearchEntityByTagSelectorStrategy>();
        Register<SearchQuestEntityStrategy>();
        Register<SearchRecipeStrategy>();
    }

    private void Register<T>()
        where T : class, ISearchStrategy => SearchService.Register(Container.Create<T>());
}
