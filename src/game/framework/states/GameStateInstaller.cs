/*
 * Registers the scene loader, the state holder and, under its interfaces, the state manager.
 */
using Engine.Assets;

namespace Core.GameState;

public sealed class GameStateInstaller : Installer
{
    public override void Install()
    {
        Container.Add<SceneLoader>(As.Self);
        Container.Add<GameStateHolder>();
        Container.Add<GameStateManager>(As.Interfaces);
    }
}
