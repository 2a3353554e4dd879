namespace Core.GameState;

public interface IGameStateManager
{
    /// <summary>The present state; none before the first.</summary>
    IGameState? State { get; }

    /// <summary>
    /// Changes the state behind a transition screen and ends when the new one has started. While another change is under
    /// way the request is refused.
    /// </summary>
    /// <param name="dependencies">What the new state asks for and no container has.</param>
    Flow Enter<TState, TTransition>(params object?[] dependencies)
        where TState : class, IGameState
        where TTransition : class, IGameStateTransition;
}
