/*
 * Builds the workshop window for items: the base class draws the frame, and the recipes go
 * straight into the place it returns, each as a plain RecipeTab.
 */
using Engine.Assets;
using Engine.Ui;
using Game.Look;
using Game.Search;

namespace Game.Crafting.UI;

[Template(ProductionBuildingModel.PATH)]
public sealed class ProductionBuildingPopup : BaseWorkshopBuildingPopup<ProductionBuildingModel>
{
    protected override string AnalyticsSource => SearchSource.ITEMS_WORKSHOP;

    private static SceneObject Build()
    {
        var window = Ui.New("ProductionBuildingPopup");
        var view = window.Add<ProductionBuildingPopup>();
        view.DrawRecipes(view.Draw(window), RecipeTab.Address, Panels.BeyondPage);
        return window;
    }
}
