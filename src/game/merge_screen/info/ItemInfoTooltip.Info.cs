/*
 * Decides whether the info button is offered and which window it opens. Both decisions rest on the
 * chain found by LoadItem: with one, the item info manager is used; without one, only factories
 * and lootboxes have a window.
 */
using Core.UI.Components.Window;
using Game.Merge.Analytics;
using Game.Merge.Data;
using Game.Merge.Events;
using Game.UI;

namespace Game.Merge.UI;

/// <summary>The button that opens a window about the item.</summary>
public sealed partial class ItemInfoTooltip
{
    [Inject]
    private UITutorialLocker UITutorialLocker { get; set; } = null!;

    [Inject]
    private EventDispatcher Dispatcher { get; set; } = null!;

    [Inject]
    private WindowManager WindowManager { get; set; } = null!;

    [Inject]
    private MergeItemInfoManager ItemInfoManager { get; set; } = null!;

    [Inject]
    private MergeBoardManager BoardManager { get; set; } = null!;

    [Inject]
    private MergeBoardTracker MergeBoardTracker { get; set; } = null!;

    /// <summary>Whether there is more to say about the item.</summary>
    private bool HasInfo(MergeItemRecord item) =>
        !item.HasComponent<StorageItemComponent>()
        && (_chain is null
            ? item.HasComponent<FactoryItemComponent>() || item.HasComponent<LootboxItemComponent>()
            : !_chain.IsDummy && ItemInfoManager.HasInfo(_itemData!.Reference, _chain));

    private void OnInfoClick()
    {
        // True means that the tutorial blocks the tap, so neither the event nor a window follows.
        if (UITutorialLocker.Check())
        {
            return;
        }

        Dispatcher.Dispatch(new MergeItemInfoEvent(MergeItemInfoEvent.REQUESTED));
        // Tested before the item's kind, so a factory that belongs to a chain opens the chain's
        // window, not the factory popup.
        if (_chain is not null)
        {
            BoardManager.InterruptDragItem();
            // LoadItem fills _chain only once _itemData is loaded, and ClearContent drops both.
            ItemInfoManager.ShowInfo(_itemData!.Reference, ItemInfoSource.MergeScreen, _chain);
        }
        else if (_item?.HasComponent<FactoryItemComponent>() == true)
        {
            WindowManager.Show(new MergeFactoryInfoPopupModel());
            MergeBoardTracker.MergeFactoryInfoPopupShow(_item.Reference);
        }
        else if (_item?.HasComponent<LootboxItemComponent>() == true)
        {
            BoardManager.InterruptDragItem();
            WindowManager.Show(new LootboxInfoPopupModel(_item));
        }
    }
}
