namespace Core.GameState;

/// <summary>The classes of the present state and the one before it.</summary>
public interface IGameStateHolder
{
    Type? PrevState { get; }

    Type? CurrState { get; }
}

public sealed class GameStateHolder : IGameStateHolder
{
    public Type? PrevState { get; set; }

    public Type? CurrState { get; set; }
}
