/*
 * Draws the model's current building and passes clicks on. ShowInitiation registers the hide
 * callback, spawns the slot and dot views and draws once before the base class goes on;
 * HideInitiation takes the callback back and forgets the views. The arrows go to the controller,
 * the other buttons to the model. After the model has taken another building's data, its
 * BUILDING_DATA_UPDATED event leads back to UpdateView, which copies the values to the screen.
 */
using Core.UI.Components;
using Core.UI.Components.Widget;
using Core.UI.Components.Window;
using Core.UI.StateView;
using Engine.Ui;
using Game.Merge.UI;

namespace Game.Buildings.UI;

/// <summary>Shows what a building will become, and takes what that costs.</summary>
public sealed partial class UpgradeBuildingWindow : Window<UpgradeBuildingWindowModel>, IWidgetVisibilityController
{
    public const string UPGRADE = "upgrade";
    public const string RESTORE = "restore";

    private readonly List<BuildingPriceItemView> _itemViews = [];
    private readonly List<DotItemView> _dots = [];
    private StateViewContainer _viewContainer = null!;
    private ListView _costItems = null!;
    private ListView _dotItems = null!;
    private SceneObject _leftArrowButton = null!;
    private SceneObject _rightArrowButton = null!;
    private SellButton _buyButton = null!;
    private SceneObject _upgradeButton = null!;
    private Image _buildingIcon = null!;
    private LocalizationModule _buildingName = null!;
    private LocalizationModule _buildingNextLevel = null!;
    private LocalizationModule _buildingInfo = null!;
    private LocalizationModule _upgradeTitle = null!;

    [Inject]
    private UpgradeBuildingController UpgradeBuildingController { get; set; } = null!;

    WidgetState IWidgetVisibilityController.GetWidgetVisibility(string guid) => WidgetState.Full;

    protected override async Flow ShowInitiation()
    {
        // Lets the model close this window from CloseWith.
        Model.Hide.Add(Hide);
        // Both lists spawn side by side, and the first UpdateView waits for both, because it loops
        // over the views that these callbacks collect.
        await Flow.WhenAll(
            _costItems.Spawn<BuildingPriceItemModel, BuildingPriceItemView>(Model.BuildingItems, callback: (_, view) => _itemViews.Add(view)),
            _dotItems.Spawn<DotItemModel, DotItemView>(Model.DotItems, callback: (_, view) => _dots.Add(view)));
        UpdateView();
        await base.ShowInitiation();
    }

    protected override Flow HideInitiation()
    {
        // Finds the entry added at the start although this is a new delegate, since delegates are
        // equal when target and method are.
        Model.Hide.Remove(Hide);
        _itemViews.Clear();
        _dots.Clear();
        return base.HideInitiation();
    }

    [EventHandler(BuildingEvent.BUILDING_DATA_UPDATED)]
    private void UpdateView()
    {
        // The event can come while no model is set, and there is nothing to draw then.
        if (Model is null)
        {
            return;
        }

        _viewContainer.State = Model.IsRestorable ? RESTORE : UPGRADE;
        _buildingName.UpdateKey(Model.Name);
        _buildingInfo.Clear();
        _buildingInfo.UpdateKey(Model.DescriptionDetails);
        // For a building at level 2 the preview gets 3, and the upgrade title gets 2 and 3.
        _buildingNextLevel.UpdateParameters([Model.Level + 1]);
        _upgradeTitle.UpdateParameters([Model.Level, Model.Level + 1]);
        _buildingIcon.Picture = Model.SpritePreview;
        _leftArrowButton.SetActive(Model.HasMoreBuildings);
        _rightArrowButton.SetActive(Model.HasMoreBuildings);
        _dotItems.SceneObject.SetActive(Model.HasMoreBuildings);
        _buyButton.Setup(Model.MainPrice);
        _upgradeButton.SetActive(Model.IsAllItemsReady);
        // Slot and dot views outlive a switch of building, so they are told to read their models
        // again.
        _itemViews.ForEach(static view => view.UpdateView());
        _dots.ForEach(static view => view.UpdateView());
    }

    private void OnLeftArrowClicked() => UpgradeBuildingController.SwitchToPrevBuilding();

    private void OnRightArrowClicked() => UpgradeBuildingController.SwitchToNextBuilding();

    private void OnBuyClicked() => Model.BuyAllItems();

    private void OnUpgradeClicked()
    {
        // UseAllItems sets the Completed result but does not hide anything, so the window hides
        // itself here. On false it stays open, and items given on the way remain given.
        if (Model.UseAllItems())
        {
            Hide().SafeForget();
        }
    }
}
