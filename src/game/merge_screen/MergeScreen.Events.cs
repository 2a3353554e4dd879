using Bank;
using Engine.Input;
using Game.Expedition.Advisor;
using Game.Merge.Data;
using Game.Merge.Events;
using Game.Merge.UI;
using Game.Search;

namespace Game.UI;

/// <summary>What the screen hears, and what the player does with its buttons.</summary>
public sealed partial class MergeScreen
{
    private ItemInfoTooltip _itemInfoTooltip = null!;

    [Inject]
    private UITutorialLocker UITutorialLocker { get; set; } = null!;

    [Inject]
    private AdvisorController AdvisorController { get; set; } = null!;

    [EventHandler(MergeItemEvent.SELECTED)]
    private void ItemSelected(MergeItemRecord? item) => _itemInfoTooltip.SetItem(item);

    [EventHandler(MergeItemEvent.DESELECTED)]
    private void ItemDeselected()
    {
        _itemInfoTooltip.SetItem(null);
        ClearSelection();
    }

    // The panel then offers to take it back.
    [EventHandler(MergeItemEvent.TRASHED)]
    private void ItemTrashed(MergeItemRecord item) => _itemInfoTooltip.SetItem(item);

    [EventHandler(MergeItemEvent.UPDATED, "Item")]
    [EventHandler(MergeItemRecordEvent.UPDATED, "ItemRecord")]
    private void ItemUpdated(MergeItemRecord item) => _itemInfoTooltip.UpdateItem(item);

    [EventHandler(MergeEvent.RESTRICTION_REMOVED)]
    private void CellsOpened()
    {
        if (Manager.SelectedCell?.Item is { } item)
        {
            _itemInfoTooltip.UpdateItem(item);
        }
    }

    [EventHandler(MergeScreenHintEvent.SHOW)]
    private void OnShowHint(string textKey) => ShowHint(textKey);

    // The player may have asked for another one a moment ago.
    [EventHandler(MergeItemEvent.HIGHLIGHT)]
    private void HighlightItem(MergeItemRecord item) => AdvisorController.HoldMarker(
        new TutorialUiHandModel(this, Grid.GetCell(item)!.CenterAnchor.Id, rotation: 90, hard: false) { AutoClose = true, Clicks = 1 });

    // What was found lies on the map, behind the board.
    [EventHandler(SearchEvent.PERFORMED)]
    private void SearchPerformed()
    {
        if (MergeContext.IsBoardOpen)
        {
            Hide().SafeForget();
        }
    }

    // With a second finger down the player means something else.
    private void CloseScreen()
    {
        if (InputState.Current.Touches.Count <= 1 && !UITutorialLocker.Check())
        {
            ScreenClose?.Invoke();
            Hide().SafeForget();
        }
    }

    private void AddLootboxToField()
    {
        if (!UITutorialLocker.Check())
        {
            Manager.TryAddLootbox();
        }
    }

    private void OpenBank() => OpenBank(BankPopupModel.COIN);

    private void OpenEnergyBank() => OpenBank(BankPopupModel.ENERGY);

    private void OpenBank(string type)
    {
        if (!UITutorialLocker.Check())
        {
            Manager.OpenBank(type);
        }
    }
}
