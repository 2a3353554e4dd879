using Core.UI.Components;
using Core.UI.StateView;
using Engine.Assets;
using Engine.Text;
using Engine.Ui;

namespace Game.Merge.UI;

[Template(StorageContentModel.TEMPLATE)]
public sealed partial class StorageCellView
{
    private static SceneObject Build()
    {
        var cell = Ui.New("Storage").States(Filled, Empty);
        var body = cell.CellBody();
        var item = body.CellItem();
        item.When(Empty, look => look.Alpha(0.6f)).Otherwise(look => look.Alpha(1));
        var view = new StorageCellView
        {
            AnimatorProxy = item.Giving(),
            Icon = item.Get<ItemView>(),
            Count = body.CellCount().Get<Label>(),
            States = cell.Get<StateViewContainer>(),
        };
        view.Animations.AddHints(body);
        return cell.Element.Add(view).SceneObject;
    }
}
