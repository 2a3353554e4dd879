using Game.Common;
using Game.Core;
using Game.Location;
using Game.UI;

namespace Game.Meta.UI;

public sealed partial class MetaHUD : LocationHUD
{
    [Inject]
    private LocationManager LocationManager { get; set; } = null!;

    private void EnterCore() =>
        StateManager.Enter<CoreState, JumpScreenTransition>(LocationManager.GetExpeditionToEnter()).SafeForget();
}
