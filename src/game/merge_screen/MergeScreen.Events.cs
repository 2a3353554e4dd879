using Bank;
using Game.Merge.Data;
using Game.Merge.Events;
using Game.Merge.UI;

namespace Game.UI;

/// <summary>What the screen hears, and what the player does with its buttons.</summary>
public sealed partial class MergeScreen
{
    private ItemInfoTooltip ItemInfoTooltip { get; init; } = null!;

    [EventHandler(MergeItemEvent.SELECTED)]
    private void ItemSelected(MergeItemRecord? item) => ItemInfoTooltip.SetItem(item);

    [EventHandler(MergeItemEvent.DESELECTED)]
    private void ItemDeselected()
    {
        ItemInfoTooltip.SetItem(null);
        ClearSelection();
    }

    // The panel then offers to take it back.
    [EventHandler(MergeItemEvent.TRASHED)]
    private void ItemTrashed(MergeItemRecord item) => ItemInfoTooltip.SetItem(item);

    [EventHandler(MergeItemEvent.UPDATED)]
    private void ItemUpdated(MergeItemRecord item) => ItemInfoTooltip.UpdateItem(item);

    [EventHandler(MergeScreenHintEvent.SHOW)]
    private void OnShowHint(string textKey) => ShowHint(textKey);

    private void CloseScreen()
    {
        ScreenClose?.Invoke();
        Hide().SafeForget();
    }

    private void AddLootboxToField() => Manager.TryAddLootbox();

    private void OpenBank() => Manager.OpenBank(BankPopupModel.COIN);

    private void OpenEnergyBank() => Manager.OpenBank(BankPopupModel.ENERGY);
}
