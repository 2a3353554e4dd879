/*
 * Lays out the dragged item: a shadow near the cell's lower edge and, raised above it, a root with
 * the icon, which the component scales while the item is held.
 */
using Engine.Drawing;
using Engine.Ui;
using Game.Merge.UI;

namespace Game.UI;

public sealed partial class MergeDragItem
{
    // How far the item is held above its shadow.
    private const float Lift = 0.12f;

    public static MergeDragItem Build(Ui place)
    {
        var size = MergeBoardGrid.CellSize;
        place.Size(size, size).Canvas(SortingLayer.UI, 20).Untouchable().Hidden();
        place.Child("Shadow").Anchor(0.5f, 0.12f).Size(size * 0.7f, size * 0.2f).Image("ui/item_shadow");
        // Equal and opposite insets raise the root by 12% of a cell without changing its height;
        // scaling pivots near its foot.
        var root = place.Child("Root").Fill(bottom: size * Lift, top: -size * Lift).Pivot(0.5f, 0.14f);
        var icon = root.Child("Icon").Fill(size * 0.055f, size * 0.035f, size * 0.055f, size * 0.075f);
        icon.Element.Add<Image>().KeepsAspect = true;
        var view = place.Add<MergeDragItem>();
        view._root = root;
        view._icon = icon.Get<Image>();
        return view;
    }
}
