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
        panel.Sentence("ui.merge.item.info.maxed_bonus").ShownIn(MaxedOutBonus);
        var recipe = panel.PictureLine().ShownIn(MergeRecipe);
        var first = recipe.SmallItem("First");
        recipe.Plus();
        var second = recipe.SmallItem("Second");
        recipe.Arrow();
        var result = recipe.SmallItem("Result");
        var info = panel.Element.Add(new MergeItemInfo
        {
            SourceItem1 = first.Get<ItemView>(),
            SourceItem2 = second.Get<ItemView>(),
            ResultItem = result.Get<ItemView>(),
            StateView = panel.Get<StateViewContainer>(),
        });
        info.TrashButton = panel.RoundPlace("Trash", fromRight: 2).RoundButton(Paint.Red, "ui/icon_trash", info.TrashItem, InfoPanels.BUTTON);
        info.SearchButton = SearchButton.Build(panel.RoundPlace("Search", fromRight: 1));
        info.UnlockButton = SellButton.Build(panel.WidePlace("Unlock"), info.UnlockItem, InfoPanels.WIDE, InfoPanels.HIGH);
        return panel;
    }
}
