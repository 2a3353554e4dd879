using Core.UI.Components.Window;
using Game.Common;
using Game.Core;
using Game.Location;
using Game.Map.MapSelection;
using Game.UI;

namespace Game.Meta.UI;

public sealed partial class MetaHUD : LocationHUD
{
    [Inject]
    private LocationManager LocationManager { get; set; } = null!;

    [Inject]
    private WindowManager Windows { get; set; } = null!;

    private void EnterCore()
    {
        if (LocationManager.GetExpeditionToEnter() is { } expedition)
        {
            StateManager.Enter<CoreState, JumpScreenTransition>(expedition).SafeForget();
        }
        else
        {
            Windows.Show(new MapSelectionModel());
        }
    }
}
