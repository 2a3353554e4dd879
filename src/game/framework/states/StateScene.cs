using Core.Common;
using Engine.Assets;

namespace Core.GameState;

/// <summary>The scene of a game state. While it is loaded, the whole game can reach its services.</summary>
public abstract class StateScene : SceneTemplate
{
    public override void Enter(Container container) => ContainerContext.Instance.Container = container;
}
