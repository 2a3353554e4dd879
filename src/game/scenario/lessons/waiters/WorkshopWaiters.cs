using Game.Crafting;
using Game.Crafting.Events;

namespace Game.Tutorial.Scripts.Waiters;

/// <summary>Waits until a workshop begins to work.</summary>
public sealed class AddCraftingWaiter : BaseWaiter
{
    [EventHandler(CraftingProcessEvent.ADD)]
    private void OnBegun() => CompleteIf(true);
}

/// <summary>Waits until a workshop has done its work, and everybody else knows of it.</summary>
public sealed class RemoveCraftingWaiter : BaseWaiter
{
    [EventHandler(CraftingProcessEvent.REMOVE, Priority = 1000)]
    private void OnDone() => CompleteIf(true);
}

/// <summary>Waits until the player takes what a workshop has made.</summary>
public sealed class CompleteCraftingWaiter : BaseWaiter
{
    [EventHandler(CraftingManagerEvent.COMPLETED)]
    [EventHandler(CraftEvent.COMPLETED)]
    private void OnTaken() => CompleteIf(true);
}
