/*
 * Registers the services of one visit, with isAtHome deciding between home and expedition. Install
 * runs through small helpers: Everywhere adds a service for both places, AtHome and Away add one
 * for a single place, Either picks one of two classes, and AddSettings picks a config address.
 * Larger features bring installers of their own. LocationController later takes several of these
 * services and calls their Initialize, so being registered or made here doesn't mean being
 * started.
 */
using Core.Common;
using Engine.Assets;
using Game.Analytics;
using Game.Buildings;
using Game.Core;
using Game.Crafting;
using Game.DailyTasks;
using Game.Expedition;
using Game.Expedition.Advisor;
using Game.Expedition.Characters;
using Game.Expedition.Cheats;
using Game.Expedition.Entities;
using Game.Expedition.Entities.Jobs;
using Game.Expedition.Features;
using Game.Expedition.Features.Interaction;
using Game.Expedition.MapTooltips;
using Game.Expedition.Navigation;
using Game.Expedition.Selection;
using Game.FlyItems;
using Game.HardHints;
using Game.Journal;
using Game.Location;
using Game.Location.CameraControl;
using Game.Location.Input;
using Game.Location.UI;
using Game.LockedZone;
using Game.Map;
using Game.Merge;
using Game.Meta;
using Game.Meta.Buildings;
using Game.OrderBoard;
using Game.Processes;
using Game.Processes.Speedup;
using Game.Quests;
using Game.Quests.UI;
using Game.Requirements;
using Game.Scenario;
using Game.Search;
using Game.Tutorial;
using Game.UI;
using Game.UI.Notifications;
using Game.UI.UIFlyManager;
using Game.UI.WorldAttachSystem;

namespace Game.Common;

/// <summary>
/// The services of a visit, in the order in which they begin. Eager ones are there before the map is; what needs the
/// map's objects waits for the <see cref="LocationController"/>.
/// </summary>
public sealed class LocationInstaller(bool isAtHome) : Installer
{
    public override void Install()
    {
        // Just one of the two is registered, so nothing may ask for the other place's class by its
        // own type.
        Either<MetaStateContext, CoreStateContext>();
        Everywhere<CameraController>();
        Everywhere<InputController>();
        Everywhere<ExpeditionsInputModule>().Eager();
        Everywhere<TutorialInputModule>().Eager();
        Everywhere<SelectionManager>().Eager();
        // Eager only makes the object. LocationController calls its Initialize later, after that
        // of the ECS controller and before that of the characters.
        Everywhere<NavigationManager>().Eager();
        Everywhere<InteractionSoundManager>().Eager();
        Everywhere<InteractionLootManager>().Eager();
        Everywhere<PriceFlights>().Eager();
        Everywhere<EntityProcessManager>();
        Everywhere<NotificationController>();
        Everywhere<ExpeditionInputRestrictionController>();
        Everywhere<JobFactory>();
        Everywhere<CharactersManager>().Eager();
        // Needs no Eager, because AddIf adds it for services of a single place.
        Away<ComplexInteractionInProgressInlayController>();
        Away<ExpeditionSoundController>();
        Either<MetaECSController, CoreECSController>();
        Everywhere<BuildingMarkerController>().Eager();
        Everywhere<WorldAttachSystem>();
        Everywhere<MapTooltipController>();
        Everywhere<BuildingManager>();
        Everywhere<BuildingsInlayController>();
        Everywhere<UpgradeBuildingController>();
        Everywhere<BuildingTracker>().Eager();
        Everywhere<LocationTracker>().Eager();
        Everywhere<ExplorationTracker>().Eager();
        Everywhere<BuildingProcessManager>();
        // Made early, but LocationController initializes it only after the process managers and
        // CraftingManager.
        Everywhere<BuildingProcessesController>().Eager();
        Everywhere<BuildingRewardManager>();
        Everywhere<ProcessInlayController>();
        Everywhere<ProcessSpeedup>();
        Everywhere<UIFlyManager>().Eager();
        // Starts without the map's search strategies; LocationController registers them before
        // quests load.
        Everywhere<SearchService>();
        Everywhere<AdvisorController>();
        Everywhere<QuestTooltipController>().Eager();
        Everywhere<QuestSwarmResolver>().Eager();
        Everywhere<QuestLandingPlaces>().Eager();
        Everywhere<HardHintsManager>().Eager();
        // Gets the location's tutorials as the last step of LocationController.Initialize and
        // gives them back in Unload.
        Everywhere<TutorialManager>();
        Everywhere<GameTutorialTracker>().Eager();
        Everywhere<ScenarioManager>();
        Everywhere<CraftingProcessManager>().Eager();
        Everywhere<CraftingManager>().Eager();
        Everywhere<UIHighlightManager>().Eager();
        Everywhere<ResourceGeneratorManager>().Eager();
        Everywhere<HarvestableManager>().Eager();
        Everywhere<ResourceExchangerManager>().Eager();
        Everywhere<ChestRewardManager>().Eager();
        Everywhere<EntityExternalProcessManager>().Eager();
        Everywhere<ProductionBuildingManager>().Eager();
        Everywhere<FreeGeneratorManager>().Eager();
        AtHome<FreeGeneratorTracker>();
        Everywhere<BuildingsCheatProvider>().Eager();
        Container.Install<GameTutorialInstaller>();
        AtHome<LockedZonesManager>();
        // The cheats are left out of the container altogether when Admin is off.
        if (Constants.Admin)
        {
            Container.Add<GameTutorialCheats>();
            Container.Add<EntityAreaCheats>();
        }

        AddSettings<CameraSettings>();
        AddSettings<LocationInputSettings>();
        Container.Install<FlyItemsInstaller>();
        Container.Install<MapSelectionInstaller>();
        Container.Install<MergeInstaller>();
        Container.Install<QuestInstaller>();
        Container.Install<DailyTasksInstaller>();
        if (isAtHome)
        {
            Container.Install<OrderBoardInstaller>();
        }

        Container.AddInstance(new HudWidget(QuestList.Address, HudWidget.TASKS, order: 10));
        Container.AddInstance(new HudWidget(JournalButton.Address, HudWidget.BUTTONS, order: 10));
        // Built by hand because it takes an argument: the state type that belongs to the place of
        // this visit.
        Container.Install(new RequirementsInstaller(isAtHome ? typeof(MetaState) : typeof(CoreState)));
    }

    /// <summary>
    /// Returns the binding so that the caller can add Eager. By default a service can be asked for
    /// by its own class and by its interfaces.
    /// </summary>
    private Binding Everywhere<T>(As contracts = As.SelfAndInterfaces)
        where T : class => Container.Add<T>(contracts);

    /// <summary>Makes the service at once, when the player is at home.</summary>
    private void AtHome<T>(As contracts = As.SelfAndInterfaces)
        where T : class => AddIf<T>(isAtHome, contracts);

    /// <summary>Makes the service at once, when the player is on an expedition.</summary>
    private void Away<T>(As contracts = As.SelfAndInterfaces)
        where T : class => AddIf<T>(!isAtHome, contracts);

    /// <summary>
    /// Returns nothing, since there is no binding to go on with when the service isn't needed.
    /// </summary>
    private void AddIf<T>(bool isNeeded, As contracts)
        where T : class
    {
        if (isNeeded)
        {
            Container.Add<T>(contracts).Eager();
        }
    }

    /// <summary>Home and expeditions may have settings of their own; where they have none, the common ones hold.</summary>
    private void AddSettings<T>()
        where T : ConfigAsset
    {
        // The class name is part of the address, so renaming a settings class means renaming its
        // assets. At home CameraSettings is sought at "Meta/Configs/CameraSettings"; if the
        // catalogue lacks that, "Common/Configs/CameraSettings" is used.
        var own = $"{(isAtHome ? "Meta" : "Core")}/Configs/{typeof(T).Name}";
        Container.AddConfig<T>(AssetStore.Current.Catalogue.Find(own) is null ? $"Common/Configs/{typeof(T).Name}" : own);
    }

    /// <summary>
    /// Passes no contracts and isn't eager, unlike AtHome and Away; the container's defaults apply.
    /// </summary>
    private void Either<THome, TExpedition>()
        where THome : class
        where TExpedition : class => Container.Add(isAtHome ? typeof(THome) : typeof(TExpedition));
}
