namespace Core.ActionQueue;

/// <summary>Runs work of the present game state one at a time, in the order that the config gives its names.</summary>
public interface IActionQueue
{
    /// <summary>Asks the producer for work whenever a state has been entered.</summary>
    void Install(IQueueActionProducer producer);

    void Uninstall(IQueueActionProducer producer);

    /// <summary>Adds an action without starting anything.</summary>
    void Enqueue(string priority, QueueAction action);

    /// <summary>Adds an action and sees to it that the queue runs.</summary>
    /// <param name="priority">The name under which the config lists such work.</param>
    /// <param name="action">The work.</param>
    /// <param name="immediately">Whether it comes right after the running action, before all that waits.</param>
    void Execute(string priority, QueueAction action, bool immediately);
}
