using Core.GameState;
using Engine.Assets;

namespace Game.Cheats.MemoryTest;

/// <summary>A place with nothing in it: what is still in memory there was not let go by the place before.</summary>
public sealed class MemoryTestState(SceneLoader sceneLoader) : IGameState
{
    public Type? ContextType => null;

    public Flow Enter(Type? previousState) => sceneLoader.Load(EmptyScene.Address);

    public Flow Start() => Flow.Completed;

    public Flow Exit() => Flow.Completed;
}
