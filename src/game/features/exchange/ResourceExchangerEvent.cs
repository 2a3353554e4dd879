/*
 * Tells listeners that a trade went through, and which map entity made it.
 */
using Game.Expedition.Entities;

namespace Game.Expedition.Features.Events;

public sealed class ResourceExchangerEvent(IEntity entity) : Event(EXCHANGED)
{
    public const string EXCHANGED = "ResourceExchangerEvent.EXCHANGED";

    public IEntity Entity { get; } = entity;
}
