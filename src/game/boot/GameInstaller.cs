/*
 * Binds the services that live as long as the program into one container, the framework first and
 * then the game's own. GameProgram.Start installs it, looks for lost files, and only then starts
 * the container and loads the first scene, so installing may read configs but must not begin to
 * play. InstallersFindTheirConfigs runs the same bindings in a container that it never starts, and
 * lays a container for each scene over it, so the services of a scene can build on what is bound
 * here.
 */
using Adjust;
using Bank;
using Core.ActionQueue;
using Core.Addressable;
using Core.Analytics;
using Core.Audio;
using Core.Common;
using Core.Diagnostic;
using Core.Facebook;
using Core.Firebase;
using Core.GameState;
using Core.GDPR;
using Core.Items;
using Core.Localization;
using Core.PlayerProfile;
using Core.Purchasing.Runtime;
using Core.Setup;
using Core.UI;
using Core.UI.Tooltips;
using Dialogs;
using Game.Analytics;
using Game.Audio;
using Game.Cheats;
using Game.Core;
using Game.Effects;
using Game.Expedition;
using Game.Location;
using Game.Merge;
using Game.Meta;
using Game.Module.Items;
using Game.Profile;
using Game.Requirements;
using Game.Rewards;
using Game.Settings;
using Game.UI.Alert;
using Game.UI.Queue;

namespace Game;

/// <summary>Everything that lives as long as the game runs. What belongs to one place only is bound by its scene.</summary>
public sealed class GameInstaller : Installer
{
    public override void Install()
    {
        InstallFramework();
        Container.Add<Diagnostic>();
        Container.Add<GameStarter>();
        // Bootstrapper calls it when the first place fails, and its own late tick and state events
        // call it later. They have to share one instance: the running rescue and the places
        // already tried are kept in its fields, and a second one would question the player twice.
        Container.Add<WayBack>(As.Self).Eager();
        Container.Add<LoadingTracker>(As.Self).Eager();
        Container.Add<EnvironmentTracker>(As.Self).Eager();
        Container.Add<QueueWindowManager>();
        // WholeContent.FindLost loads the same address straight from the AssetStore, to tell a
        // file that only some places need from one that stops the whole game.
        Container.AddConfig<LocationConfigMap>(LocationConfigMap.Address);
        Container.Add<LocationManager>(As.Self).Eager();
        Container.Add<MetaModelFactory>(As.Interfaces).Eager();
        Container.Add<CoreModelFactory>(As.Interfaces).Eager();
        // Inside the namespace Game, a bare "Core" means Game.Core, so the path has to start at
        // global::.
        Container.Add<global::Core.RewardManager.RewardManager>().Eager();
        Container.Add<RewardHandover>();
        Container.Install<RequirementsInstaller>();
        Container.Install<EffectsInstaller>();
        Container.Install<SoundSettingsInstaller>();
        Container.Add<MarketingTracker>(As.Self).Eager();
        Container.Add<ItemTracker>().Eager();
        Container.Add<SearchTracker>().Eager();
        Container.Add<MemoryLeakageTracker>().Eager();
        Container.Install<BankInstaller>();
        Container.Add<AlertManager>(As.Self).Eager();
        Container.Add<ExpeditionItemProviders>().Eager();
        Container.Install<MergeSettingsInstaller>();
        Container.Install<LevelOfProfileInstaller>();
        Container.Install<SettingsInstaller>();
        Container.Install<DialogInstaller>();
        // Without Constants.Admin the developer bindings don't exist at all, so nothing that also
        // runs without it may ask for them.
        if (Constants.Admin)
        {
            Container.Install<DeveloperInstaller>();
        }
    }

    private void InstallFramework()
    {
        Container.Install<EventsInstaller>();
        Container.Install<SetupInstaller>();
        Container.Install<CommonSettingsInstaller>();
        Container.Install<AddressableInstaller>();
        Container.Install<ProfileInstaller>();
        Container.Install<ItemsInstaller>();
        Container.Install<LocalizationSettingsInstaller>();
        Container.Install<LocalizationInstaller>();
        Container.Install<GDPRInstaller>();
        Container.Install<AnalyticsInstaller>();
        Container.Install<AdjustInstaller>();
        Container.Install<FirebaseInstaller>();
        Container.Install<FacebookInstaller>();
        Container.Install<PurchaseInstaller>();
        Container.Install<GameStateInstaller>();
        Container.Install<ActionQueueSettingsInstaller>();
        Container.Install<ActionQueueInstaller>();
        Container.Install<UIInstaller>();
        Container.Install<TooltipInstaller>();
        Container.Install<AudioInstaller>();
    }
}
