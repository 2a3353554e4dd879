namespace Core.ActionQueue;

/// <summary>A feature that may have work for the queue when a game state has been entered.</summary>
public interface IQueueActionProducer
{
    Flow Produce(Type? previous, Type current);
}
