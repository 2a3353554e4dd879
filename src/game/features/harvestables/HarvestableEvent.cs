/*
 * Tells listeners which thing was harvested, once HarvestableManager has applied the trade.
 */
using Game.Expedition.Entities;

namespace Game.Expedition.Features.Events;

public sealed class HarvestableEvent(IEntity entity) : Event(COLLECTED)
{
    public const string COLLECTED = "HarvestableEvent.COLLECTED";

    public IEntity Entity { get; } = entity;
}
