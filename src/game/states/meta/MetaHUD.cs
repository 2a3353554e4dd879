using Core.GameState;
using Core.UI.Components.HUD;
using Game.Core;
using Game.Location;
using Game.UI.Transition;

namespace Game.Meta.UI;

public sealed partial class MetaHUD : HUD
{
    [Inject]
    private IGameStateManager StateManager { get; set; } = null!;

    [Inject]
    private LocationManager LocationManager { get; set; } = null!;

    public override void OnBackButton()
    {
    }

    private void EnterCore() =>
        StateManager.Enter<CoreState, DefaultTransition>(LocationManager.Get(GameStarter.DEFAULT_LOCATION)).SafeForget();
}
