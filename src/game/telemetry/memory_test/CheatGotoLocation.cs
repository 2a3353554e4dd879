using Core.GameState;
using Game.Meta;
using Game.UI.Transition;

namespace Game.Cheats.MemoryTest;

/// <summary>The way back from the empty scene.</summary>
public sealed class CheatGotoLocation : Component
{
    [Inject]
    public IGameStateManager StateManager { get; set; } = null!;

    public void Goto() => StateManager.Enter<MetaState, LoadingTransition>().SafeForget();
}
