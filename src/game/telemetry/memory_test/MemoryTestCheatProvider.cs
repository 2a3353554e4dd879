/*
 * Offers a button that enters MemoryTestState without waiting for the transition to end. Its
 * header is also that of MemoryLeakageCheatProvider, so DeveloperMenu shows both on one page.
 */
using Core.Admin.Cheat;
using Core.GameState;
using Game.UI.Transition;

namespace Game.Cheats.MemoryTest;

/// <summary>Leads to the <see cref="MemoryTestState"/>.</summary>
public sealed class MemoryTestCheatProvider : ICheatProvider
{
    public IEnumerable<CheatList> Cheats => [new CheatList("MemoryTest", new CheatItem.Button("Load Empty Scene", LoadEmptyScene, CheatAction.None))];

    [Inject]
    private IGameStateManager StateManager { get; set; } = null!;

    private void LoadEmptyScene() => StateManager.Enter<MemoryTestState, DefaultTransition>().SafeForget();
}
