namespace Core.GameState;

/// <summary>The state during start-up. It does nothing.</summary>
public sealed class InitState : IGameState
{
    public Type? ContextType => null;

    public Flow Enter(Type? previousState) => Flow.Completed;

    public Flow Exit() => Flow.Completed;

    public Flow Start() => Flow.Completed;
}
