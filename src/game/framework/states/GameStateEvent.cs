namespace Core.GameState;

/// <summary>The game changes its state, or has changed it.</summary>
public sealed class GameStateEvent(string type, Type? prevState, Type? currState) : Event(type)
{
    public const string CHANGE = "GameStateEvent.CHANGE";
    public const string CHANGED = "GameStateEvent.CHANGED";

    /// <summary>The next state can't be entered, and the last one may be gone.</summary>
    public const string FAILED = "GameStateEvent.FAILED";

    public Type? PrevState { get; } = prevState;

    public Type? CurrState { get; } = currState;
}
