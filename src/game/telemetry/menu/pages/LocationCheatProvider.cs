using Core.Admin.Cheat;
using Core.PlayerProfile;
using Game.Location;

namespace Game.Cheats;

/// <summary>Puts each place into any state that the story can lead it to.</summary>
public sealed class LocationCheatProvider : ICheatProvider
{
    private static readonly string[] s_states =
    [
        LocationState.INITIAL, LocationState.PENDING_UNLOCK, LocationState.ACTIVE_NEW, LocationState.ACTIVE_NOT_PASSED,
        LocationState.ACTIVE_PASSED, LocationState.ACTIVE_ON_END_TIMER, LocationState.COMPLETE,
    ];

    public IEnumerable<CheatList> Cheats => [new CheatList("Locations", LocationConfigMap.Locations.Select(location => Choice(location.ID)))];

    [Inject]
    private IProfileManager ProfileManager { get; set; } = null!;

    [Inject]
    private LocationConfigMap LocationConfigMap { get; set; } = null!;

    [Inject]
    private LocationManager LocationManager { get; set; } = null!;

    private CheatItem.Dropdown Choice(string id) => new(StateOf(id), s_states, state => Change(id, state), closeOnExecute: true) { Title = id };

    private string StateOf(string id) => ProfileManager.Get<LocationProfile>().Get(id)?.State ?? LocationState.PENDING_UNLOCK;

    private string Change(string id, string state)
    {
        if (state == StateOf(id))
        {
            return state;
        }

        switch (state)
        {
            case LocationState.ACTIVE_NEW:
                LocationManager.Unlock(id);
                break;
            case LocationState.ACTIVE_NOT_PASSED:
                LocationManager.SetLocationAsNotPassed(id);
                break;
            case LocationState.ACTIVE_PASSED:
                LocationManager.FinishLocation(id);
                break;
            case LocationState.ACTIVE_ON_END_TIMER:
                LocationManager.PutTheLocationOnEndTimer(id);
                break;
            case LocationState.COMPLETE:
                LocationManager.CompleteLocation(id);
                break;
            default:
                LocationManager.SetState(id, state);
                break;
        }

        return state;
    }
}
