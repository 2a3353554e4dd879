namespace Game.Expedition.Entities;

public sealed class EntityEvent(string type, IEntity entity) : Event(type)
{
    /// <summary>It has taken the place of another one.</summary>
    public const string CREATED = "EntityEvent.CREATED";

    /// <summary>It is used up, though it may still be seen to go.</summary>
    public const string REMOVED = "EntityEvent.REMOVED";

    /// <summary>It has left the map.</summary>
    public const string DESTROYED = "EntityEvent.DESTROYED";

    /// <summary>The player has paid for it.</summary>
    public const string INTERACTION = "EntityEvent.INTERACTION";

    public IEntity Entity { get; } = entity;
}
