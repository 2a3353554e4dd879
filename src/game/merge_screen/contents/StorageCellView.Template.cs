/*
 * Builds the storage's picture, with looks for filled and empty, and hands its parts to the view.
 */
using Core.UI.Components;
using Core.UI.StateView;
using Engine.Assets;
using Engine.Text;
using Engine.Ui;

namespace Game.Merge.UI;

[Template(StorageContentModel.Address)]
public sealed partial class StorageCellView
{
    private static SceneObject Build()
    {
        var cell = Ui.New("Storage").States(Filled, Empty);
        var body = cell.CellBody();
        var item = body.CellItem();
        // The icon pales when the storage is empty. Otherwise restores full alpha, so a refilled
        // one looks normal again.
        item.When(Empty, look => look.Alpha(0.6f)).Otherwise(look => look.Alpha(1));
        var view = cell.Add<StorageCellView>();
        view._animatorProxy = item.Giving();
        view._icon = item.Get<ItemView>();
        view._count = body.CellCount().Get<Label>();
        view._states = cell.Get<StateViewContainer>();
        view.Animations.AddHints(body);
        return cell;
    }
}
