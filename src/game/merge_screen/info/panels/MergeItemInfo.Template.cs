/*
 * Lays the two sentences and the merge recipe over each other, each visible in its own state, and
 * adds the trash, search and unlock buttons. In the Dummy state none of the three is shown.
 */
using Core.UI.Components;
using Core.UI.StateView;
using Game.Look;

namespace Game.Merge.UI;

public sealed partial class MergeItemInfo
{
    public static SceneObject Build()
    {
        var panel = InfoPanels.New("Item").States(Dummy, MaxedOut, MaxedOutBonus, MergeRecipe);
        panel.Sentence("ui.merge.item.info.maxed").ShownIn(MaxedOut);
        var offer = panel.Sentence().ShownIn(MaxedOutBonus);
        var recipe = panel.PictureLine().ShownIn(MergeRecipe);
        var first = recipe.SmallItem("First");
        recipe.Plus();
        var second = recipe.SmallItem("Second");
        recipe.Arrow();
        var result = recipe.SmallItem("Result");
        var info = panel.Add<MergeItemInfo>();
        info._offer = offer.Get<LocalizationModule>();
        info._sourceItem1 = first.Get<ItemView>();
        info._sourceItem2 = second.Get<ItemView>();
        info._resultItem = result.Get<ItemView>();
        info._stateView = panel.Get<StateViewContainer>();
        // Centred 46 + 68 * 2 = 182 units from the right edge; search is at 114, which leaves 46
        // to the info button.
        info._trashButton = panel.RoundPlace("Trash", fromRight: 2).RoundButton(Paint.Red, "ui/icon_trash", info.TrashItem, InfoPanels.BUTTON);
        info._searchButton = SearchButton.Build(panel.RoundPlace("Search", fromRight: 1));
        // Covers 84 to 216 units from the right, over both round buttons, so CheckButtons must not
        // show it together with them.
        info._unlockButton = SellButton.Build(
            panel.WidePlace("Unlock"), info.UnlockItem, InfoPanels.WIDE, InfoPanels.HIGH, caption: "ui.merge.item.info.free");
        return panel;
    }
}
