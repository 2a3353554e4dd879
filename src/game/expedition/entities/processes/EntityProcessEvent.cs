/*
 * Tells listeners that work on an object has begun or ended, with ADD or REMOVE as its type.
 */
namespace Game.Expedition.Entities;

public sealed class EntityProcessEvent(string type, IEntity? entity, bool isStart, EntityProcessItem processItem) : Event(type)
{
    public const string ADD = "EntityProcessEvent.ADD";
    public const string REMOVE = "EntityProcessEvent.REMOVE";

    /// <summary>
    /// Null if the map has no object for the process.
    /// </summary>
    public IEntity? Entity { get; } = entity;

    /// <summary>Whether it had ended while nobody was there.</summary>
    public bool IsStart { get; } = isStart;

    public EntityProcessItem ProcessItem { get; } = processItem;
}
