using Core.GameState;
using Core.UI.Components.HUD;
using Game.Meta;
using Game.UI.Transition;

namespace Game.Core.UI;

public sealed partial class CoreHUD : HUD
{
    [Inject]
    private IGameStateManager StateManager { get; set; } = null!;

    public override void OnBackButton()
    {
    }

    private void EnterMeta() => StateManager.Enter<MetaState, DefaultTransition>().SafeForget();
}
