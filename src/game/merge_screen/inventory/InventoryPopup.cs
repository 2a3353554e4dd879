using Core.UI.Components.Window;
using Game.Merge.Events;

namespace Game.Merge.UI;

/// <summary>Shows what the player has stored beside the board. A tap on an item brings it back.</summary>
public sealed partial class InventoryPopup : Window<InventoryPopupModel>
{
    private const string NoFreeSpace = "ui.merge.hint.no_free_space";

    private IReadOnlyList<InventoryItemView> Items { get; set; } = [];

    private FloatHintText Hint { get; init; } = null!;

    [Inject]
    private EventDispatcher Dispatcher { get; set; } = null!;

    protected override Flow ShowInitiation()
    {
        UpdateItems();
        return base.ShowInitiation();
    }

    protected override async Flow HideCompletion()
    {
        await base.HideCompletion();
        Dispatcher.Dispatch(new InventoryPopupEvent(InventoryPopupEvent.CLOSED));
    }

    private void UpdateItems()
    {
        FitSlots(Model.ItemModels.Count);
        for (var i = 0; i < Items.Count; i++)
        {
            var isUsed = i < Model.ItemModels.Count;
            Items[i].SceneObject.SetActive(isUsed);
            if (isUsed)
            {
                Items[i].Model = Model.ItemModels[i];
                Items[i].UpdateView();
            }
        }
    }

    private void OnItemClick(InventoryItemModel slot)
    {
        if (Model.MoveToField(slot.Index))
        {
            UpdateItems();
        }
        else
        {
            ShowNoFreeSpace(slot.Index);
        }
    }

    private void OnUnlockCellClick(InventoryItemModel slot)
    {
        if (Model.UnlockItem(slot.Index))
        {
            UpdateItems();
        }
        else
        {
            Model.IsOpenBank = true;
            Hide().SafeForget();
        }
    }

    private void ShowNoFreeSpace(int index)
    {
        Hint.Transform.Position = Items[index].Transform.Position;
        Hint.Show(NoFreeSpace).SafeForget();
    }
}
