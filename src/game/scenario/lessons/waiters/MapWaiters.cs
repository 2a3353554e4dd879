using Game.Crafting;
using Game.Crafting.Events;
using Game.Expedition;
using Game.Expedition.Entities;
using Game.Expedition.Features.Events;
using Game.Map.FinalCountdown;

namespace Game.Tutorial.Scripts.Waiters;

/// <summary>Waits until a workshop begins to work.</summary>
public sealed class AddCraftingWaiter : BaseWaiter
{
    [EventHandler(CraftingProcessEvent.ADD)]
    private void OnAdd() => CompleteIf(true);
}

/// <summary>Waits until a workshop has done its work, and everybody else knows.</summary>
public sealed class RemoveCraftingWaiter : BaseWaiter
{
    private const int AfterAllOthers = 1000;

    [EventHandler(CraftingProcessEvent.REMOVE, Priority = AfterAllOthers)]
    private void OnRemove() => CompleteIf(true);
}

/// <summary>Waits until the player has taken what a workshop has made.</summary>
public sealed class CompleteCraftingWaiter : BaseWaiter
{
    [EventHandler(CraftingManagerEvent.COMPLETED)]
    [EventHandler(CraftEvent.COMPLETED)]
    private void OnComplete() => CompleteIf(true);
}

/// <summary>Waits until a thing is gone.</summary>
public sealed class EntityRemovedWaiter(IEntity awaited) : BaseWaiter
{
    [EventHandler(EntityEvent.REMOVED)]
    private void OnRemoved(IEntity entity) => CompleteIf(entity == awaited);
}

/// <summary>Waits until the player taps a thing.</summary>
public sealed class ExpeditionEntityTapWaiter(IEntity awaited) : BaseWaiter
{
    [EventHandler(ExpeditionEntityEvent.TAP)]
    private void OnTap(IEntity entity) => CompleteIf(entity == awaited);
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
