using Core.Admin.Cheat;
using Core.PlayerProfile;

namespace Game.Expedition.Entities.EntityComponents.LockedZone;

/// <summary>A page of the developer menu that looks under the fog. The zones stay locked.</summary>
public sealed class LockedZoneCheatsPovider : ICheatProvider
{
    private readonly List<CheatItem> _cheats = [];

    public IEnumerable<CheatList> Cheats => [new CheatList("Locked Zones", _cheats)];

    [EventHandler(ProfileEventSignal.LOADED)]
    private void OnProfileLoaded() => _cheats.Add(new CheatItem.Button("Hide clouds", HideClouds));

    private static void HideClouds() =>
        LoadedScenes.Current.FindAll<LockedZoneBehaviour>().ForEach(static zone => zone.Hide().SafeForget());
}
