namespace Core.ActionQueue;

/// <summary>The action queue, as the game state sees it that drives it.</summary>
public interface IQueueActionExecutor
{
    /// <summary>Has everybody fill the queue for the state that has just been entered.</summary>
    Flow Prepare(Type? prev, Type curr);

    /// <summary>Begins to run what is queued.</summary>
    Flow Execute();

    /// <summary>Stops the running action and empties the queue, which takes nothing more until it is installed again.</summary>
    Flow Terminate();

    /// <summary>Lets the queue take actions again.</summary>
    void Install();
}
