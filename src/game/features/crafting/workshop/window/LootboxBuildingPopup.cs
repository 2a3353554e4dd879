using Core.UI.Components;
using Engine.Assets;
using Engine.Text;
using Engine.Ui;
using Game.Look;
using Game.Merge.Configs;
using Game.Search;

namespace Game.Crafting.UI;

/// <summary>Also says what may be in the chosen product.</summary>
[Template(LootboxBuildingPopupModel.PATH)]
public sealed class LootboxBuildingPopup : BaseWorkshopBuildingPopup<LootboxBuildingPopupModel>
{
    private LocalizationModule _recipeDescription = null!;

    protected override string AnalyticsSource => SearchSource.LOOTBOX_WORKSHOP;

    [Inject]
    private LootboxGlobalConfig LootboxGlobalConfig { get; set; } = null!;

    protected override void UpdateSelectedRecipe()
    {
        if (SelectedRecipeTab is { } tab && LootboxGlobalConfig.FindLootboxSettings(tab.Recipe.Product.Reference) is { } lootbox)
        {
            _recipeDescription.UpdateKey(lootbox.Description, [lootbox.AmountItems]);
        }

        base.UpdateSelectedRecipe();
    }

    private static SceneObject Build()
    {
        var window = Ui.New("LootboxBuildingPopup");
        var view = window.Add<LootboxBuildingPopup>();
        var place = view.Draw(window);
        view.DrawRecipes(place.Child("Tabs").Dock(Edge.Left, RecipeTab.Width), LootboxRecipeTab.Address);
        view._recipeDescription = place.Child("Description").Fill(left: RecipeTab.Width + Sizes.Gap).Body()
            .AlignText(TextAlign.Left).Get<LocalizationModule>();
        return window;
    }
}

/// <summary>Its name makes room for the time that it takes.</summary>
[Template(Address)]
internal static class LootboxRecipeTab
{
    public const string Address = "Assets/GameAssets/Expeditions/Shared/UI/ProductionBuilding/LootboxRecipeTab";

    private static SceneObject Build()
    {
        var display = new LootboxTabStateDisplay();
        var view = RecipeTab.Build(display, out var name, out var content);
        display.NameLabel = name;
        display.Timer = content.Child("Left").Anchor(0.5f, 1).Pivot(0.5f, 0).At(0, -10 * Sizes.Unit).Size(RecipeTab.Width, 42 * Sizes.Unit).CardTitle().Add<Timer>();
        return view.SceneObject;
    }
}
