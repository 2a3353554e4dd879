/*
 * Runs the inventory window: it draws the model's slots and passes taps on to the model's
 * callbacks. A callback that returns true leads to a full redraw; false leads to a hint or to the
 * bank. Once the window has closed, an event tells the rest of the game.
 */
using Core.UI.Components.Window;
using Engine.Ui;
using Game.Merge.Events;

namespace Game.Merge.UI;

/// <summary>Shows what the player has stored beside the board. A tap on an item brings it back.</summary>
public sealed partial class InventoryPopup : Window<InventoryPopupModel>
{
    private const string NoFreeSpace = "ui.merge.hint.no_free_space";
    private IReadOnlyList<InventoryItemView> _items = [];
    private FloatHintText _hint = null!;
    private GridLayout _slots = null!;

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
        // Sent after the base class has finished hiding, so listeners don't act while the window
        // is still closing.
        Dispatcher.Dispatch(new InventoryPopupEvent(InventoryPopupEvent.CLOSED));
    }

    private void UpdateItems()
    {
        FitSlots(Model.ItemModels.Count);
        for (var i = 0; i < _items.Count; i++)
        {
            var isUsed = i < Model.ItemModels.Count;
            _items[i].SceneObject.SetActive(isUsed);
            if (isUsed)
            {
                _items[i].Model = Model.ItemModels[i];
                // The model may be the same object with changed fields, so the view is redrawn
                // explicitly.
                _items[i].UpdateView();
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
            // Set before hiding, so the flag already stands when CLOSED goes out.
            Model.IsOpenBank = true;
            Hide().SafeForget();
        }
    }

    private void ShowNoFreeSpace(int index)
    {
        // A slot's Index equals its place in the list, so it also finds the view to put the hint
        // on.
        _hint.Transform.Position = _items[index].Transform.Position;
        _hint.Show(NoFreeSpace).SafeForget();
    }
}
