using Game.Expedition.Entities;

namespace Game.Expedition.Features.Events;

public sealed class FreeGeneratorEvent(string type, IEntity entity) : Event(type)
{
    /// <summary>The player begins to take what is free.</summary>
    public const string START_COLLECTION = "FreeGeneratorEvent.START_COLLECTION";

    /// <summary>They have got it.</summary>
    public const string COLLECTED = "FreeGeneratorEvent.COLLECTED";

    public IEntity Entity { get; } = entity;
}
