/*
 * Sets up a workshop's window from its entity and keeps it in step with the game. Initialize reads
 * the running process, builds a tab for each recipe to be shown and chooses one. Each choice goes
 * through SelectRecipe to UpdateSelectedRecipe, which rebuilds the ingredient slots and the model
 * of the chosen recipe. Events about items, searches and removed entities lead to a new update or
 * close the window. The tabs, the slots and the running process are shared with the code that
 * starts, speeds up and collects crafts.
 */
using Core.Items;
using Core.Localization;
using Core.UI.Components;
using Core.UI.Components.HUD;
using Core.UI.Components.Window;
using Core.UI.Extensions;
using Engine.Ui;
using Game.Buildings;
using Game.Buildings.Components;
using Game.Crafting.Configs;
using Game.Crafting.Events;
using Game.Expedition.Entities;
using Game.Expedition.Entities.Views;
using Game.Expedition.Features.Interaction;
using Game.Expedition.Features.Interaction.Components;
using Game.Expedition.Maps;
using Game.Expedition.Search.Model;
using Game.Merge.Configs;
using Game.Requirements;
using Game.Search;
using Game.Search.Strategy;

namespace Game.Crafting.UI;

/// <summary>The open window of a workshop, for whoever needn't know which kind it is.</summary>
public interface IBaseWorkshopBuildingPopup
{
    BaseWorkshopBuildingModel Model { get; }

    /// <summary>Chooses what the player can go on with, as when the window opens.</summary>
    void ChooseFirst();
}

/// <summary>
/// Lets the player choose a recipe, shows what it needs, and leads it from the first ingredient to the taken product.
/// </summary>
public abstract partial class BaseWorkshopBuildingPopup<TModel> : Window<TModel>, IEventListener, IBaseWorkshopBuildingPopup
    where TModel : BaseWorkshopBuildingModel
{
    private readonly List<RecipeTabModel> _recipeTabs = [];
    /// <summary>
    /// Slots of the chosen recipe. GetCurrentRecipeStatus reads them, so they must be filled before
    /// it is called.
    /// </summary>
    private readonly List<IngredientSlotModel> _ingredients = [];
    private Image _buildingIcon = null!;
    private LocalizationModule _buildingName = null!;
    private LocalizationModule _buildingLevel = null!;
    private UniversalButton _upgradeButton = null!;
    private ListView _ingredientsList = null!;
    private ListView _recipesList = null!;
    private ScrollView _recipesView = null!;
    private SelectedRecipeDisplay _selectedRecipeDisplay = null!;
    private string _upgradeDisabledTooltip = "";
    private CraftStation _craftStation = null!;
    /// <summary>
    /// Null when no work is running, even if a finished craft still waits to be taken.
    /// </summary>
    private EntityCraftProcessItem? _currentProcess;

    /// <summary>
    /// The handlers read Model.Entity without a check, so events have to wait until there is a
    /// model.
    /// </summary>
    public bool IsListenerActive => !IsDestroyed && Model is not null;

    public bool IsListenerKilled => IsDestroyed;

    BaseWorkshopBuildingModel IBaseWorkshopBuildingPopup.Model => Model;

    /// <summary>One of <see cref="SearchSource"/>.</summary>
    protected abstract string AnalyticsSource { get; }

    protected RecipeTabModel? SelectedRecipeTab { get; private set; }

    [Inject]
    private CraftingManager CraftingManager { get; set; } = null!;

    [Inject]
    private CraftingProcessManager CraftingProcessManager { get; set; } = null!;

    [Inject]
    private ItemManager ItemManager { get; set; } = null!;

    [Inject]
    private UpgradeBuildingController UpgradeBuildingController { get; set; } = null!;

    [Inject]
    private EventDispatcher Dispatcher { get; set; } = null!;

    [Inject]
    private RequirementChecker RequirementChecker { get; set; } = null!;

    [Inject]
    private ViewRequirements Requirements { get; set; } = null!;

    [Inject]
    private SearchService SearchService { get; set; } = null!;

    [Inject(Optional = true)]
    private ISearchTracker? SearchTracker { get; set; }

    private int WorkshopId => Model.Entity.InstanceId;

    protected override async Flow Initialize()
    {
        await base.Initialize();
        // Tabs of an earlier opening must go, and the choice with them, or ChooseFirst would
        // compare against a tab that is no longer listed.
        _recipeTabs.Clear();
        SelectedRecipeTab = null;
        var info = Model.EntityConfig.GetComponent<BuildingInfo>();
        _craftStation = Model.EntityConfig.GetComponent<CraftStation>();
        _buildingName.UpdateKey(Model.EntityConfig.Name);
        _buildingLevel.UpdateParameters([info.Level]);
        // Prefers what the entity looks like on the map, and falls back on the preview from its
        // config.
        _buildingIcon.Picture = Model.Entity.SceneObject.Get<EntityLook>()?.Picture ?? info.Preview;
        // Read before SetupRecipes, which needs it to tell a craft still in the making from a
        // finished one.
        _currentProcess = CraftingProcessManager.TryGetProcessItem(WorkshopId, out var process) ? process : null;
        SetupUpgradeButton();
        SetupRecipes();
        ChooseFirst();
    }

    public void ChooseFirst()
    {
        // The recipe in the workshop goes first, then one that a quest wants, then any that isn't
        // locked. With an empty workshop and the tabs A, B and C, where B is wanted and C locked,
        // B is chosen. If all are locked, nothing is.
        if ((_recipeTabs.Find(static tab => tab.State.IsCompleted || tab.State.IsInProgress)
            ?? _recipeTabs.Find(tab => !tab.State.IsLocked && IsWanted(tab.Recipe))
            ?? _recipeTabs.Find(static tab => !tab.State.IsLocked)) is { } first && first != SelectedRecipeTab)
        {
            SelectRecipe(first);
            // The tabs need their final positions before the view can scroll to one of them.
            Layouts.Current.Rebuild();
            // Relies on the list's instances standing in the same order as _recipeTabs.
            _recipesView.ScrollToCenter(_recipesList.ActiveInstances()[_recipeTabs.IndexOf(first)].SceneObject.Rect).SafeForget();
        }
    }

    protected override Flow ShowInitiation()
    {
        Dispatcher.Dispatch(new HUDEvent(HUDEvent.HIDE));
        return base.ShowInitiation();
    }

    protected override async Flow HideCompletion()
    {
        await base.HideCompletion();
        Dispatcher.Dispatch(new HUDEvent(HUDEvent.SHOW));
        // Waits for the end of hiding, so that the products fly over the map and not behind the
        // window.
        ShowUnseen();
    }

    /// <summary>Shows what the chosen recipe needs, and what can be done with it now.</summary>
    protected virtual void UpdateSelectedRecipe()
    {
        if (SelectedRecipeTab is not { Recipe: var recipe, State: var state })
        {
            return;
        }

        // Ingredients are spent from the start of a craft until its product is taken, so both a
        // running process and a stored craft of this recipe count.
        var isUsed = (_currentProcess is not null && _currentProcess == state.ProcessItem)
            || CraftingManager.GetCraft(WorkshopId)?.RecipeId == recipe.Id;
        _ingredients.Clear();
        _ingredients.AddRange(recipe.Cost.Select(pack => new IngredientSlotModel(
            pack.Reference, ItemManager.Get<ConsumablePack>(pack.Reference).Amount, pack.Amount, isUsed)));
        // Built after the slots, because the status depends on them. The free button needs a
        // configured lesson whose requirement is met now; without a lesson it is false.
        _selectedRecipeDisplay.Model = new SelectedRecipeModel(
            recipe,
            state,
            GetCurrentRecipeStatus(recipe, state),
            _craftStation.SpeedUpSettings,
            forceFreeButton: Requirements.FreeCrafting is { } lesson && RequirementChecker.Check(lesson));
        _ingredientsList.Spawn<IngredientSlotModel, IngredientSlotView>(_ingredients).SafeForget();
    }

    private SelectedRecipeStatus GetCurrentRecipeStatus(CraftRecipe recipe, RecipeStateModel state)
    {
        // While A is being made, A is InProgress and any other recipe Disabled. A finished A is
        // ReadyToCollect, and the others stay Disabled until it is taken.
        if (_currentProcess is not null)
        {
            return _currentProcess == state.ProcessItem ? SelectedRecipeStatus.InProgress : SelectedRecipeStatus.Disabled;
        }

        if (CraftingManager.GetCraft(WorkshopId) is { } craft)
        {
            return craft.RecipeId == recipe.Id ? SelectedRecipeStatus.ReadyToCollect : SelectedRecipeStatus.Disabled;
        }

        // Each ingredient must suffice: having 2 where 3 are needed disables the recipe. One
        // without ingredients is available, since the check holds for an empty list.
        return _ingredients.TrueForAll(static slot => slot.Available >= slot.Required)
            ? SelectedRecipeStatus.Available
            : SelectedRecipeStatus.Disabled;
    }

    private void SetupUpgradeButton()
    {
        // Stands unless a failed requirement brings a message of its own.
        _upgradeDisabledTooltip = "craft.upgrade.none";
        var isPossible = Model.EntityConfig.TryGetComponent<Upgradable>(out _);
        // Unmet requirements block the button even if the building can be upgraded; a building
        // without any depends on Upgradable alone.
        if (Model.EntityConfig.TryGetComponent<UpgradeRequirement>(out var upgrade)
            && !RequirementChecker.Check(upgrade.Requirements, out var failed))
        {
            isPossible = false;
            _upgradeDisabledTooltip = (failed as IRequirementMessage)?.Message ?? _upgradeDisabledTooltip;
        }

        _upgradeButton.State = isPossible ? UniversalButtonState.Normal : UniversalButtonState.Disabled;
    }

    /// <summary>The designers' last recipe comes first. Those that can't be made here yet come after all others.</summary>
    private void SetupRecipes()
    {
        var craft = CraftingManager.GetCraft(WorkshopId);
        // The recipe in the workshop is kept even when its quest is done; without its tab the
        // product couldn't be collected.
        foreach (var recipe in _craftStation.Recipes.Reverse().Where(recipe => craft?.RecipeId == recipe.Id || IsOfUse(recipe)))
        {
            var state = new RecipeStateModel(recipe.Product);
            // A process is matched by its name, which is the recipe's id.
            if (_currentProcess?.ObjectName == recipe.Id)
            {
                state.UpdateProcess(_currentProcess);
            }
            else if (_currentProcess is null && craft?.RecipeId == recipe.Id)
            {
                // A craft without a running process is finished and waits to be taken.
                state.Complete();
            }

            _recipeTabs.Add(new RecipeTabModel(recipe, state, SelectRecipe));
        }

        // Without a callback a tap can't choose the recipe, so the tab carries a refusal to answer
        // with.
        _recipeTabs.AddRange(_craftStation.LockedRecipes.Select(recipe =>
            new RecipeTabModel(recipe, new RecipeStateModel(recipe.Product, isLocked: true), clickCallback: null) { Refusal = GetRefusal(recipe) }));
        _recipesList.Spawn<RecipeTabModel, RecipeTab>(_recipeTabs).SafeForget();
    }

    /// <summary>Says which stage of the workshop will make it, if the designers have planned one.</summary>
    private LocalizationText GetRefusal(CraftRecipe recipe) => MapLife.Of(Model.Entity).Forms
        .Select(static form => form.Kind)
        .FirstOrDefault(kind => kind.GetAny<CraftStation>()?.Recipes.Contains(recipe) == true)?.GetAny<BuildingInfo>() is { Level: var level }
            ? new LocalizationText("craft.locked", level)
            : "meta.upgrade.notavailable.quest.hint";

    private void SelectRecipe(RecipeTabModel tab)
    {
        // The old tab is cleared before the new one is set, so tapping the chosen tab again leaves
        // it selected.
        SelectedRecipeTab?.Selected = false;
        SelectedRecipeTab = tab;
        tab.Selected = true;
        UpdateSelectedRecipe();
    }

    private void OnUpgradeButtonClicked(UniversalButton button)
    {
        if (button.State == UniversalButtonState.Disabled)
        {
            button.ShowTooltip(_upgradeDisabledTooltip);
            return;
        }

        // Taken before hiding starts, so that the upgrade doesn't depend on this window's model
        // afterwards.
        var id = WorkshopId;
        Hide().SafeForget();
        UpgradeBuildingController.ShowUpgradePopup(id);
    }

    [EventHandler(ItemEvent.CHANGE)]
    private void OnItemChange(ItemReference item)
    {
        // Changes to things the chosen recipe doesn't need are ignored, as are all changes while
        // nothing is chosen.
        if (SelectedRecipeTab?.Recipe.Cost.Any(pack => pack.Reference == item) == true)
        {
            UpdateSelectedRecipe();
        }
    }

    [EventHandler(CraftingIngredientSearchEvent.SEARCH)]
    private async Flow OnSearchIngredient(ItemReference item)
    {
        // The search begins once the window is gone, as it leads the player elsewhere.
        await Hide();
        SearchTracker?.TrackSearch(item, AnalyticsSource);
        SearchService.Search<SearchQuestItemStrategy>(new ItemReferenceSearchModel(item, self: false));
    }

    /// <summary>A better workshop may take the place of this one as soon as it is empty.</summary>
    [EventHandler(EntityEvent.REMOVED)]
    private void OnEntityRemoved(IEntity entity)
    {
        if (entity == Model.Entity)
        {
            Hide().SafeForget();
        }
    }
}
