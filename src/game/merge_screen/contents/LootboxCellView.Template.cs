/*
 * Builds the lootbox picture as a cell, a moving body and an icon, and gives the view the
 * animator, icon and label that its UpdateContent and Tap rely on being set.
 */
using Core.UI.Components;
using Engine.Assets;
using Engine.Motion;
using Engine.Text;
using Engine.Ui;

namespace Game.Merge.UI;

[Template(LootboxContentModel.Address)]
public sealed partial class LootboxCellView
{
    private static SceneObject Build()
    {
        var cell = Ui.New("Lootbox");
        var body = cell.CellBody();
        var item = body.CellItem();
        item.Giving();
        var view = cell.Add<LootboxCellView>();
        view._animator = item.Get<Animator>();
        view._icon = item.Get<ItemView>();
        view._amount = body.CellCount().Get<Label>();
        view.Animations.AddHints(body);
        return cell;
    }
}
