/*
 * Builds the window's elements and fills the fields that the rest of the class writes into, so
 * Draw and DrawRecipes must both have run before Initialize. Draw puts the building on the left
 * and the chosen recipe on the right, and returns the strip above that recipe. That strip is meant
 * for DrawRecipes, which adds the scrolling list of tabs.
 */
using System.Numerics;
using Core.UI.Components;
using Engine.Ui;
using Game.Common;
using Game.Look;

namespace Game.Crafting.UI;

public abstract partial class BaseWorkshopBuildingPopup<TModel>
{
    private const float BuildingWidth = 236 * Sizes.Unit;

    /// <summary>Draws all but the recipes, and goes on with the place for them.</summary>
    protected Ui Draw(Ui window)
    {
        var page = window.Window(1000 * Sizes.Unit, 630 * Sizes.Unit, out _buildingName);
        window.Element.Transform.Find("Body/Close")!.SceneObject.Add<Anchor>().SetId("ProductionBuilding_Close");
        TopBar.AddOver(window);
        DrawBuilding(page.Child("Building").Dock(Edge.Left, BuildingWidth).Card());
        var side = page.Child("Recipes").Fill(left: BuildingWidth + Sizes.Gap);
        _selectedRecipeDisplay = SelectedRecipeDisplay.Build(
            side.Child("Recipe").Fill(top: RecipeTab.Height + Sizes.Gap), out var ingredients);
        _ingredientsList = ingredients.Element.Add(new ListView { Element = IngredientSlotView.Address });
        // Subscribed while drawing and not in Initialize, so opening the window again adds no
        // second handler.
        _selectedRecipeDisplay.Button.Clicked += OnCraftButtonClicked;
        _selectedRecipeDisplay.FreeSpeedUp += OnFreeButtonClick;
        _selectedRecipeDisplay.TimeIsOut += OnTimeIsOut;
        return side.Child("Tabs").Dock(Edge.Top, RecipeTab.Height);
    }

    /// <summary>Puts the recipes into the middle of the place; more than have room there can be moved.</summary>
    /// <param name="place">Has its size.</param>
    /// <param name="tab">The template of a recipe.</param>
    /// <param name="beyond">How far they go on behind the place's edge.</param>
    protected void DrawRecipes(Ui place, string tab, float beyond = 0)
    {
        place.Element.Rect.OffsetMax += new Vector2(beyond, 0);
        var tabs = place.Scroll(Axis.Horizontal).Row(Sizes.SmallGap, new(0, 0, beyond, 0));
        // Measured after the widening above, so a place of 700 with 20 beyond gives at least 720.
        // The minimum lets a few recipes spread over the whole place instead of shrinking to their
        // own width.
        tabs.Element.Add(new LayoutElement { Width = new(Min: place.Element.Rect.Size.X) });
        _recipesList = tabs.Element.Add(new ListView { Element = tab });
        _recipesView = place.Get<ScrollView>();
    }

    private void DrawBuilding(Ui card)
    {
        _buildingLevel = card.Child("Level").Dock(Edge.Top, 44 * Sizes.Unit, 10 * Sizes.Unit).CardTitle("building.level").Get<LocalizationModule>();
        // A first picture, which Initialize replaces with that of the entity.
        _buildingIcon = card.Child("Picture").Fill(20 * Sizes.Unit, 64 * Sizes.Unit, 20 * Sizes.Unit, 104 * Sizes.Unit)
            .Icon("map/objects/kitchen_3").Get<Image>();
        var upgrade = card.Child("Upgrade").Anchor(0.5f, 0).Pivot(0.5f, 0).At(0, Sizes.Gap);
        // Leaves one gap free on each side of the card.
        _upgradeButton = UniversalButton.Build(upgrade, "building.upgrade.button", BuildingWidth - (2 * Sizes.Gap), 66 * Sizes.Unit);
        _upgradeButton.Clicked += OnUpgradeButtonClicked;
        upgrade.Add<Anchor>().SetId("BuildingUpgradeButton");
    }
}
