/*
 * Builds the workshop window whose recipes yield lootboxes, with a description of the chosen one
 * beside the tabs. Build lays the tabs and the description in a row, Initialize sizes the tabs to
 * the number of recipes, and UpdateSelectedRecipe writes the text whenever the base class calls
 * it. The tabs come from LootboxRecipeTab, which reuses RecipeTab but lets the name and the timer
 * share one place.
 */
using Core.UI.Components;
using Engine.Assets;
using Engine.Text;
using Engine.Ui;
using Game.Expedition.Features.Interaction.Components;
using Game.Look;
using Game.Merge.Configs;
using Game.Search;

namespace Game.Crafting.UI;

/// <summary>Also says what may be in the chosen product.</summary>
[Template(LootboxBuildingPopupModel.PATH)]
public sealed class LootboxBuildingPopup : BaseWorkshopBuildingPopup<LootboxBuildingPopupModel>
{
    // As many recipes can be seen beside the description.
    private const float MostTabs = 2.4f;

    private LocalizationModule _recipeDescription = null!;
    private RectTransform _tabs = null!;

    protected override string AnalyticsSource => SearchSource.LOOTBOX_WORKSHOP;

    [Inject]
    private LootboxGlobalConfig LootboxGlobalConfig { get; set; } = null!;

    protected override Flow Initialize()
    {
        var station = Model.EntityConfig.GetComponent<CraftStation>();
        var tabs = Math.Min(station.Recipes.Count + station.LockedRecipes.Count, MostTabs);
        // Each tab is counted with a gap and the last gap is taken off again. Two recipes need 2 x
        // 154 units and one gap; with five, the width stops at 2.4 tabs and the description keeps
        // the rest.
        _tabs.SetSize(_tabs.Size with { X = (tabs * (RecipeTab.Width + Sizes.SmallGap)) - Sizes.SmallGap });
        return base.Initialize();
    }

    protected override void UpdateSelectedRecipe()
    {
        // Clearing comes first, so that no text of the former recipe stays when no tab is chosen
        // or the product has no lootbox settings.
        _recipeDescription.Clear();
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
        var place = view.Draw(window).Row();
        var tabs = place.Child("Tabs").Size(RecipeTab.Width, RecipeTab.Height);
        view._tabs = tabs;
        view.DrawRecipes(tabs, LootboxRecipeTab.Address);
        view._recipeDescription = place.Child("Description").Size(0, RecipeTab.Height).Flexible(width: 1).Body()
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
        // The display switches this label off whenever its timer is active, so it needs both
        // before it gets a model.
        display.NameLabel = name;
        display.Timer = content.Child("Left").Anchor(0.5f, 1).Pivot(0.5f, 0).At(0, -10 * Sizes.Unit).Size(RecipeTab.Width, 42 * Sizes.Unit).CardTitle().Add<Timer>();
        return view.SceneObject;
    }
}
