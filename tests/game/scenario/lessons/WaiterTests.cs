/*
 * Checks the waiting helpers that lessons are built from, apart from any lesson. Event waiters are
 * tested by dispatching events by hand around a wait, lock waiters by comparing the lock flags
 * before and after, and the window waiter with a real window. The common rule is that a wait ends
 * for its own reason only and leaves no lock behind.
 */
using Core.Events;
using Core.Items;
using Core.UI.Components.Window;
using Game.Crafting;
using Game.Crafting.Events;
using Game.Expedition;
using Game.Expedition.Features.Events;
using Game.Merge.Events;
using Game.Settings;
using Game.Tutorial;
using Game.Tutorial.Scripts.Waiters;
using Game.Tutorial.Scripts.Waiters.MergeScreen;
using Game.Tutorial.Utils;

/// <summary>What lessons wait with.</summary>
public sealed class WaiterTests : MapFixture
{
    public WaiterTests() => Enter("sdss", "sZsd", "ssss");

    [Fact]
    public void Each_waits_for_the_next_deed_of_its_kind()
    {
        // Two different entities: one the waiters are bound to, and one whose events they must
        // ignore.
        var (thing, other) = (Map.GetEntity(1)!, Map.GetEntity(2)!);
        var energy = ConsumablePack.Parse("1 Energy");
        CheckEnd(new AddCraftingWaiter(), new CraftingProcessEvent(CraftingProcessEvent.ADD, thing, isStart: false));
        CheckEnd(new RemoveCraftingWaiter(), new CraftingProcessEvent(CraftingProcessEvent.REMOVE, thing, isStart: false));
        // The start of the same recipe must not pass for its completion.
        CheckEnd(new CompleteCraftingWaiter(), new CraftEvent(CraftEvent.COMPLETED, "Toast", energy), new CraftEvent(CraftEvent.STARTED, "Toast", energy));
        // The same waiter also ends with this second kind of event.
        CheckEnd(new CompleteCraftingWaiter(), new CraftingManagerEvent(1));
        CheckEnd(new ResourceExchangerWaiter(thing), new ResourceExchangerEvent(thing), new ResourceExchangerEvent(other));
        CheckEnd(new CraftCollectAwaiter(), new MergeFactoryEvent(MergeFactoryEvent.CRAFT_COMPLETED, recipe: null));
        CheckEnd(
            new ExpeditionEntityTapWaiter(thing),
            new ExpeditionEntityEvent(ExpeditionEntityEvent.TAP, thing),
            new ExpeditionEntityEvent(ExpeditionEntityEvent.TAP, other));
    }

    [Fact]
    public void What_is_locked_for_a_wait_is_free_again_however_it_ends()
    {
        var (awaiter, locks) = (Get<TutorialAwaiter>(), Get<TutorialLockManager>());
        using var end = new CancellationTokenSource();
        var isDone = false;
        var done = awaiter.WaitForWithLock(() => isDone, TutorialLockFlags.UI, CancellationToken.None);
        // This anchor never appears, so cancelling is the only way for the wait to end.
        var cancelled = awaiter.WaitForAnchorWithLock("Nowhere", TutorialLockFlags.Merge, end.Token);
        // Both locks hold as soon as the waits are called, before a frame has passed, and they add
        // up.
        Assert.Equal(TutorialLockFlags.UI | TutorialLockFlags.Merge, locks.Locks);
        isDone = true;
        end.Cancel();
        Host.Seconds(0.1);
        // A cancelled task counts as completed too, so this covers both endings: the fulfilled one
        // and the cancelled one.
        Assert.True(done.IsCompleted && cancelled.IsCompleted);
        Assert.Equal(TutorialLockFlags.None, locks.Locks);
    }

    [Fact]
    public void A_window_is_waited_for_until_it_is_gone()
    {
        // With no such window open there is nothing to wait for, so the wait is over at once.
        Assert.True(Get<TutorialAwaiter>().WaitWindowClose<SettingsModel>(CancellationToken.None).IsCompleted);
        Get<WindowManager>().Show(new SettingsModel());
        Host.Seconds(1);
        var closed = Get<TutorialAwaiter>().WaitWindowClose<SettingsModel>(CancellationToken.None);
        Host.Seconds(1);
        // A second with the window still open must not end the wait.
        Assert.False(closed.IsCompleted);
        Host.Tap("Body/Close");
        Host.Until(() => closed.IsCompleted, seconds: 1);
        Assert.False(Get<WindowManager>().HasActive);
    }

    /// <summary>
    /// Sends the awaited event three times in effect around one wait: before it, where it must not
    /// count; then the other event, if given, which must not end it; and last the awaited one,
    /// which must. With a waiter bound to one entity, the other event is the same one for the
    /// second entity.
    /// </summary>
    private static void CheckEnd(BaseWaiter waiter, Event awaited, Event? other = null)
    {
        Get<EventDispatcher>().Dispatch(awaited);
        var end = waiter.Wait(CancellationToken.None);
        if (other is not null)
        {
            Get<EventDispatcher>().Dispatch(other);
        }

        Assert.False(end.IsCompleted);
        Get<EventDispatcher>().Dispatch(awaited);
        // Checked without a frame in between, so the waiter has to finish within the dispatch
        // itself.
        Assert.True(end.IsCompleted);
    }
}
