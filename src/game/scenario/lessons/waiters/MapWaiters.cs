using Game.Expedition;
using Game.Expedition.Entities;
using Game.Expedition.Features.Events;
using Game.Map.FinalCountdown;

namespace Game.Tutorial.Scripts.Waiters;

/// <summary>Waits until the player taps a thing.</summary>
public sealed class ExpeditionEntityTapWaiter(IEntity awaited) : BaseWaiter
{
    [EventHandler(ExpeditionEntityEvent.TAP)]
    private void OnTap(IEntity entity) => CompleteIf(entity == awaited);
}

/// <summary>Waits until a thing is gone.</summary>
public sealed class EntityRemovedWaiter(IEntity awaited) : BaseWaiter
{
    [EventHandler(EntityEvent.REMOVED)]
    private void OnRemoved(IEntity entity) => CompleteIf(entity == awaited);
}

/// <summary>Waits until the player has traded with a thing.</summary>
public sealed class ResourceExchangerWaiter(IEntity awaited) : BaseWaiter
{
    [EventHandler(ResourceExchangerEvent.EXCHANGED)]
    private void OnExchanged(IEntity entity) => CompleteIf(entity == awaited);
}

/// <summary>Waits until the player sets out for another place.</summary>
public sealed class SwitchExpeditionWaiter : BaseWaiter
{
    [EventHandler(MapSelectionEvent.GO_TO)]
    private void OnGoTo() => CompleteIf(true);
}
