/*
 * Builds the inventory window with all the slots it can ever need, and sizes it to those in use.
 * Build runs once and connects each slot to the popup's handlers; FitSlots runs on every refresh,
 * before the slots are filled.
 */
using System.Numerics;
using Engine.Assets;
using Engine.Text;
using Engine.Ui;
using Game.Inventory;
using Game.Look;

namespace Game.Merge.UI;

[Template(InventoryPopupModel.Address)]
public sealed partial class InventoryPopup
{
    private const int FewColumns = 4;
    private const int Columns = 7;
    private const float Gap = 12 * Sizes.Unit;
    private const float Width = 900 * Sizes.Unit;

    // Without the rows of slots.
    private const float Height = 164 * Sizes.Unit;

    /// <summary>Makes the window as high as its content.</summary>
    private void FitSlots(int count)
    {
        // Up to 8 slots stand in 4 columns, more in 7.
        var columns = count <= 2 * FewColumns ? FewColumns : Columns;
        // Rounds up: 8 slots give (8 + 3) / 4 = 2 rows, and 9 slots give (9 + 6) / 7 = 2 rows.
        var rows = (count + columns - 1) / columns;
        _slots.ConstraintCount = columns;
        Container.Root!.SetSize(new Vector2(Width, Height + (rows * (InventoryItemView.SIZE + Gap))));
    }

    private static SceneObject Build()
    {
        var window = Ui.New("InventoryPopup");
        var page = window.Window("ui.merge.inventory.title", Width, Height);
        page.Child("Tip").Dock(Edge.Top, 40 * Sizes.Unit).Note("ui.merge.inventory.tip").AlignText(TextAlign.Center);
        var slots = page.Child("Slots").Fill(top: 56 * Sizes.Unit)
            .Grid(InventoryItemView.SIZE, InventoryItemView.SIZE, Gap, Columns, align: Align.UpperCenter);
        var popup = window.Add<InventoryPopup>();
        popup._slots = slots.Get<GridLayout>();
        popup._hint = FloatHintText.Build(window.Child("Hint"));
        // The model adds its closed slot only below MAX_SIZE, so this many views also cover the
        // one that is for sale.
        popup._items = [.. Enumerable.Range(0, MergeInventoryRecord.MAX_SIZE).Select(BuildSlot)];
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
