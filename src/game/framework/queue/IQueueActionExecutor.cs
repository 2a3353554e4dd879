namespace Core.ActionQueue;

/// <summary>The queue as the game state drives it: install, prepare, execute, and terminate at the exit.</summary>
public interface IQueueActionExecutor
{
    /// <summary>Collects the work that waits for a state which has just been entered.</summary>
    Flow Prepare(Type? prev, Type curr);

    /// <summary>Begins to run what has been collected.</summary>
    Flow Execute();

    /// <summary>Breaks off what runs, drops what waits, and takes nothing in until the next <see cref="Install"/>.</summary>
    Flow Terminate();

    void Install();
}
