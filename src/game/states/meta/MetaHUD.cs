using Game.Common;
using Game.Core;
using Game.Location;
using Game.UI.Transition;

namespace Game.Meta.UI;

public sealed partial class MetaHUD : LocationHUD
{
    [Inject]
    private LocationManager LocationManager { get; set; } = null!;

    private void EnterCore() =>
        StateManager.Enter<CoreState, DefaultTransition>(LocationManager.GetExpeditionToEnter()).SafeForget();
}
