/*
 * Registers DeveloperMenu, the overlay and the tools around them. The menu knows none of the page
 * providers by name: it asks the container for every ICheatProvider, so a new page needs only a
 * registration.
 */
using Core.Admin;
using Core.SnapshotSaviour;
using Game.Cheats.MemoryTest;
using Game.Expedition.Entities.EntityComponents.LockedZone;
using Game.FrameMonitorIntegration;
using Game.Quest.Cheats;

namespace Game.Cheats;

/// <summary>The developer menu and the tools over the game. Players never get any of this.</summary>
public sealed class DeveloperInstaller : Installer
{
    public override void Install()
    {
        Container.Add<DeveloperMenu>();
        // Eager because it has to hear ProfileEventSignal.LOADED; first created when the menu
        // opens, it would miss the signal and offer nothing.
        Container.Add<GameCheatProvider>().Eager();
        Container.Add<GameFeaturesCheatProvider>();
        Container.Add<LocationCheatProvider>();
        Container.Add<TimeCheatProvider>();
        Container.Add<LogCheatProvider>().Eager();
        Container.Add<SnapshotsSaver>().Eager();
        Container.Add<MemoryLeakageCheatProvider>();
        Container.Add<MemoryTestCheatProvider>();
        Container.Add<LockedZoneCheatsPovider>().Eager();
        Container.Add<LocationQuestCheatsWidget>();
        Container.Add<FrameMonitorInjectionController>();
        Container.Add<AdminOverlay>().Eager();
    }
}
