/*
 * Builds the entry's scene objects and hands the view the parts that its Initialize fills: states,
 * item and level label. A state's name is a look, with Next appended if an arrow follows, so each
 * part that changes must name both forms of a look.
 */
using Core.UI.Components;
using Core.UI.StateView;
using Engine.Assets;
using Engine.Text;
using Engine.Ui;
using Game.Look;

namespace Game.Merge.UI;

[Template(Address)]
public sealed partial class MergeChainItemView
{
    public const string Address = "Assets/GameAssets/UI/Merge/ChainItem";

    /// <summary>Width and height of an entry; the arrow stands between two.</summary>
    public const float SIZE = 112 * Sizes.Unit;

    /// <summary>Room for an arrow.</summary>
    public const float GAP = 40 * Sizes.Unit;

    private static SceneObject Build()
    {
        // These six are all the names that Initialize can compose: three looks, each with and
        // without the arrow.
        var entry = Ui.New("Stage").Size(SIZE, SIZE)
            .States(Selected, Unlocked, Unknown, Selected + Next, Unlocked + Next, Unknown + Next);
        var tray = entry.Child("Tray");
        var item = tray.ItemTray(SIZE);
        tray.When([Selected, Selected + Next], look => look.Image("ui/cell_highlight")).Otherwise(look => look.Inset());
        entry.Child("Unknown").Fill().Text("?", Sizes.Title, Inks.SoftInk).ShownIn(Unknown, Unknown + Next);
        // Half of GAP past the right edge is 20 units, the middle of the 40 between two entries.
        entry.Child("Arrow").Anchor(1, 0.5f).At(GAP / 2, 0).Size(GAP * 0.8f, GAP * 0.8f).OnwardArrow()
            .ShownIn(Selected + Next, Unlocked + Next, Unknown + Next);
        var level = entry.Child("Level").Anchor(0.84f, 0.14f).Size(SIZE * 0.34f, SIZE * 0.3f).Count();
        var view = entry.Add<MergeChainItemView>();
        view._states = entry.Get<StateViewContainer>();
        view._itemView = item.Get<ItemView>();
        view._level = level.Get<Label>();
        return entry;
    }
}
