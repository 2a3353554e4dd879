using Core.Items;
using Game.Kovra;
using Game.Merge;
using Game.Merge.Data;
using Game.Merge.Events;

namespace Game.Tutorial.Scripts.Waiters
{
    /// <summary>Waits until the player has enough of something; not at all if they have it already.</summary>
    public sealed class EnoughMergeItemsWaiter(ItemReference item, int amount) : BaseWaiter
    {
        private bool IsEnough => ItemManager.Get<ConsumablePack>(item).Amount >= amount;

        [Inject]
        private ItemManager ItemManager { get; set; } = null!;

        public override Flow Wait(CancellationToken token) => IsEnough ? Flow.Completed : base.Wait(token);

        [EventHandler(ItemEvent.CHANGE)]
        private void OnChange() => CompleteIf(IsEnough);
    }

    /// <summary>Waits until the board shows its quests; not at all if it does.</summary>
    public sealed class MergeQuestListWaiter : BaseWaiter
    {
        [Inject]
        private IMergeContext Context { get; set; } = null!;

        public override Flow Wait(CancellationToken token) =>
            Context.MergeScreen is { IsQuestsListReady: true } ? Flow.Completed : base.Wait(token);

        [EventHandler(MergeScreenEvent.QUESTS_READY)]
        private void OnReady() => CompleteIf(true);
    }
}

namespace Game.Tutorial.Scripts.Waiters.MergeScreen
{
    /// <summary>Waits until such an item comes onto the board, or any.</summary>
    public sealed class MergeItemCreatedWaiter(ItemReference? awaited) : BaseWaiter
    {
        [EventHandler(MergeItemEvent.ADDED_TO_FIELD)]
        [EventHandler(MergeItemEvent.EXTRACTED_FROM_STORAGE)]
        [EventHandler(MergeItemEvent.MERGED)]
        [EventHandler(MergeItemRecordEvent.ADDED, "ItemRecord")]
        private void OnCreated(MergeItemRecord? item) => CompleteIf(awaited is null || awaited.Equals(item?.Reference));
    }

    /// <summary>Waits until the player takes something out of a factory.</summary>
    public sealed class CraftCollectAwaiter : BaseWaiter
    {
        [EventHandler(MergeFactoryEvent.CRAFT_COMPLETED)]
        private void OnCollected() => CompleteIf(true);
    }
}
