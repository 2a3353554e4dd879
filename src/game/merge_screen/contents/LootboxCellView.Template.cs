using Core.UI.Components;
using Engine.Assets;
using Engine.Motion;
using Engine.Text;
using Engine.Ui;

namespace Game.Merge.UI;

[Template(LootboxContentModel.TEMPLATE)]
public sealed partial class LootboxCellView
{
    private static SceneObject Build()
    {
        var cell = Ui.New("Lootbox");
        var body = cell.CellBody();
        var item = body.CellItem();
        item.Giving();
        var view = new LootboxCellView
        {
            Animator = item.Get<Animator>(),
            Icon = item.Get<ItemView>(),
            Amount = body.CellCount().Get<Label>(),
        };
        view.Animations.AddHints(body);
        return cell.Element.Add(view).SceneObject;
    }
}
