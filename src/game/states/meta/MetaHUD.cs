/*
 * Decides where the button for leaving home leads: into the expedition LocationManager names, or
 * to the map window. The map opens when none is named, or when the named one is ACTIVE_NEW while
 * another is ACTIVE_PASSED.
 */
using Core.UI.Components.Window;
using Game.Common;
using Game.Core;
using Game.Location;
using Game.Map.MapSelection;
using Game.UI.Transition;

namespace Game.Meta.UI;

public sealed partial class MetaHUD : LocationHUD
{
    [Inject]
    private LocationManager LocationManager { get; set; } = null!;

    [Inject]
    private WindowManager Windows { get; set; } = null!;

    private void EnterCore()
    {
        // Whoever leaves a finished island for a new one is asked on the map.
        if (LocationManager.GetExpeditionToEnter() is { } expedition
            && (expedition.Record.State != LocationState.ACTIVE_NEW || LocationManager.GetByState(LocationState.ACTIVE_PASSED) is null))
        {
            StateManager.Enter<CoreState, DefaultTransition>(expedition).SafeForget();
        }
        else
        {
            Windows.Show(new MapSelectionModel());
        }
    }
}
