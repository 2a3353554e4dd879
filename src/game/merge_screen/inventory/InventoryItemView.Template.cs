/*
 * Builds one inventory slot and wires its buttons to the view's handlers. The view's state strings
 * decide which parts are visible, so UpdateView only has to set a state.
 */
using Core.UI.Components;
using Core.UI.StateView;
using Engine.Ui;
using Game.Look;

namespace Game.Merge.UI;

public sealed partial class InventoryItemView
{
    public const float SIZE = 100 * Sizes.Unit;

    public static InventoryItemView Build(Ui place)
    {
        place.States(EMPTY, FULL, CLOSED, HIDE);
        // Missing only in HIDE, so empty and closed slots take taps too.
        var tray = place.Child("Tray").ShownIn(EMPTY, FULL, CLOSED);
        var item = tray.ItemTray(SIZE);
        item.ShownIn(FULL);
        // Untouchable lets a tap on the padlock reach the tray's button beneath it.
        place.Child("Padlock").Anchor(0.5f, 0.64f).Size(SIZE * 0.52f, SIZE * 0.52f).Icon("items/padlock").Untouchable().ShownIn(CLOSED);
        var view = place.Add<InventoryItemView>();
        view._states = place.Get<StateViewContainer>();
        view._itemView = item.Get<ItemView>();
        tray.Button(view.OnItemClick).Clicks();
        view._unlockButton = SellButton.Build(
            place.Child("Unlock").Anchor(0.5f, 0.2f), view.OnUnlockItemClick, SIZE * 0.82f, SIZE * 0.38f);
        return view;
    }
}
