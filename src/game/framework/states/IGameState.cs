namespace Core.GameState;

/// <summary>What the game is in: the start-up, the home, an expedition. There is always one; none is entered twice.</summary>
public interface IGameState
{
    /// <summary>The class of the state's context object, if it has one.</summary>
    Type? ContextType { get; }

    /// <summary>Builds the state up, behind the transition screen.</summary>
    Flow Enter(Type? previousState);

    /// <summary>Takes the state down, behind the transition screen.</summary>
    Flow Exit();

    /// <summary>Begins play, when the transition screen has gone.</summary>
    Flow Start();
}
