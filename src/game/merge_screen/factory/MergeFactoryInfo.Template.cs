/*
 * Builds the factory panel with the lines for all five states, so that later a change of state is
 * enough to switch between them. The elements that change are handed to the fields of
 * MergeFactoryInfo, which fills them and picks the state. IngredientPlus builds the sign that the
 * ingredient list puts between two slots and finds by its address.
 */
using Core.UI.Components;
using Core.UI.StateView;
using Engine.Assets;
using Engine.Text;
using Engine.Ui;
using Game.Look;

namespace Game.Merge.UI;

public sealed partial class MergeFactoryInfo
{
    public static SceneObject Build()
    {
        var panel = InfoPanels.New("Factory").States(Recipe, Progress, ProgressFree, Finished, Undefined);
        var recipe = panel.PictureLine().ShownIn(Recipe);
        var ingredients = recipe.Child("Ingredients").Horizontal(2 * Sizes.Unit);
        recipe.Arrow();
        var result = recipe.SmallItem("Result");

        // Both working states share this line and differ only in the button below it: ProgressFree
        // has a plain one, Progress one with a price.
        var progress = panel.PictureLine().ShownIn(Progress, ProgressFree);
        var progressItem = progress.SmallItem("Product");
        var timer = progress.Child("Timer").Size(200 * Sizes.Unit, 42 * Sizes.Unit)
            .Text("", Sizes.CardTitle, Inks.Ink).AlignText(TextAlign.Left);

        var finished = panel.PictureLine().ShownIn(Finished);
        var produced = finished.SmallItem("Product");
        finished.SentenceBeside("Text", "ui.merge.factory.finished");
        panel.Sentence("ui.merge.factory.undefined").ShownIn(Undefined);

        // Added before the buttons are made, because both of them call SpeedUp on it.
        var info = panel.Add<MergeFactoryInfo>();
        info._stateView = panel.Get<StateViewContainer>();
        info._ingredientsList = ingredients.Element.Add(
            new DelimitedListView { Element = MergeFactoryIngredientView.Address, Delimiter = IngredientPlus.Address });
        info._resultItem = result.Get<ItemView>();
        info._progressItem = progressItem.Get<ItemView>();
        info._producedItem = produced.Get<ItemView>();
        // OnEnable subscribes to this timer without a null check, so it must be set by the time
        // the component is enabled.
        info._timer = timer.Add<Timer>();
        panel.WidePlace("Free").ShownIn(ProgressFree)
            .GreenButton("ui.merge.factory.speedup", info.SpeedUp, InfoPanels.WIDE, InfoPanels.HIGH);
        info._speedUpCost = panel.WidePlace("Paid").ShownIn(Progress).PriceButton(info.SpeedUp, InfoPanels.WIDE, InfoPanels.HIGH).Amount;
        return panel;
    }
}

/// <summary>Stands between two ingredients.</summary>
[Template(Address)]
internal static class IngredientPlus
{
    public const string Address = "Assets/GameAssets/UI/Merge/IngredientPlus";

    private static SceneObject Build() => Ui.New("Plus").Size(InfoPanels.SIGN, InfoPanels.SIGN).Icon("ui/icon_plus");
}
