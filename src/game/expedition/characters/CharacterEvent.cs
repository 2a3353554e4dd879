using Game.Expedition.Entities;

namespace Game.Expedition.Characters;

public sealed class CharacterEvent(string type, int instanceId, IEntity entity) : Event(type)
{
    /// <summary>Somebody sets out to work on an object.</summary>
    public const string RUN = "CharacterEvent.RUN";

    /// <summary>Who goes.</summary>
    public int InstanceId { get; } = instanceId;

    public IEntity Entity { get; } = entity;
}
