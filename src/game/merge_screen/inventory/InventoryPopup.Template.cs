using Engine.Assets;
using Engine.Ui;
using Game.Inventory;
using Game.Look;

namespace Game.Merge.UI;

[Template(InventoryPopupModel.TEMPLATE)]
public sealed partial class InventoryPopup
{
    private static SceneObject Build()
    {
        const int Columns = 7;
        var window = Ui.New("InventoryPopup");
        var page = window.Window("ui.merge.inventory.title", 900 * Sizes.Unit, 620 * Sizes.Unit);
        page.Child("Tip").Dock(Edge.Top, 40 * Sizes.Unit).Note("ui.merge.inventory.tip").AlignText(Engine.Text.TextAlign.Center);
        var slots = page.Child("Slots").Fill(top: 56 * Sizes.Unit)
            .Grid(InventoryItemView.SIZE, InventoryItemView.SIZE, 12 * Sizes.Unit, Columns, align: Align.UpperCenter);
        var popup = window.Element.Add(new InventoryPopup { Hint = FloatHintText.Build(window.Child("Hint")) });
        popup.Items = [.. Enumerable.Range(0, MergeInventoryRecord.MAX_SIZE).Select(BuildSlot)];
        return window;

        InventoryItemView BuildSlot(int index)
        {
            var slot = InventoryItemView.Build(slots.Child($"Slot {index}"));
            slot.ItemClick = popup.OnItemClick;
            slot.UnlockCellClick = popup.OnUnlockCellClick;
            return slot;
        }
    }
}
