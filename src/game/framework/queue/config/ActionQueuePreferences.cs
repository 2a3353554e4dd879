namespace Core.ActionQueue;

/// <summary>How many actions run in one visit of a game state, groups without a limit aside.</summary>
public sealed class ActionQueuePreferences
{
    private readonly int _startupLimit = 3;
    private readonly int _runtimeLimit = 3;

    /// <param name="initial">Whether no state came before.</param>
    public int GetLimit(bool initial) => initial ? _startupLimit : _runtimeLimit;
}
