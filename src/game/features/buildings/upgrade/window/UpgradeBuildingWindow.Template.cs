/*
 * Builds the scene of the building window and stores the parts that the view changes later. Build
 * makes the frame with its two states, UPGRADE and RESTORE, then DrawPreview fills the card on the
 * left and DrawPrice the space beside it. The two lists get only the address of their element
 * here; their entries are spawned when the window is shown. Clicks are bound to handlers of the
 * view, which pass them on to the model or the controller.
 */
using Core.UI.Components;
using Core.UI.Components.RTL;
using Core.UI.StateView;
using Engine.Assets;
using Engine.Text;
using Engine.Ui;
using Game.Look;
using Game.Merge.UI;

namespace Game.Buildings.UI;

[Template(UpgradeBuildingWindowModel.Address)]
public sealed partial class UpgradeBuildingWindow
{
    private const float PreviewWidth = 280 * Sizes.Unit;

    private static SceneObject Build()
    {
        var window = Ui.New("UpgradeBuildingWindow");
        var view = window.Add<UpgradeBuildingWindow>();
        // The view has to be added before this call, because the frame hands its title straight to
        // _buildingName.
        var page = window.Window(920 * Sizes.Unit, 560 * Sizes.Unit, out view._buildingName).States(UPGRADE, RESTORE);
        view._viewContainer = page.Get<StateViewContainer>();
        view.DrawPreview(page.Child("Preview").Dock(Edge.Left, PreviewWidth).Card());
        view.DrawPrice(page.Child("Price").Fill(left: PreviewWidth + Sizes.Gap));
        view._leftArrowButton = DrawArrow(page.Child("Previous").Anchor(0, 0.5f).At(-44 * Sizes.Unit, 0), view.OnLeftArrowClicked, isBack: true);
        view._rightArrowButton = DrawArrow(page.Child("Next").Anchor(1, 0.5f).At(44 * Sizes.Unit, 0), view.OnRightArrowClicked, isBack: false);
        return window;
    }

    private static SceneObject DrawArrow(Ui place, Action onClick, bool isBack)
    {
        place.RoundButton(Paint.Blue, "ui/icon_arrow", onClick);
        // RoundButton has to come first, since the child named Icon is looked up in what it has
        // made.
        var arrow = place.Element.Transform.Find("Icon")!;
        // One picture serves both arrows: -1 on X mirrors it for the way back, while Y and Z stay
        // as they are.
        arrow.LocalScale = arrow.LocalScale with { X = isBack ? -1 : 1 };
        arrow.SceneObject.Add<RTLTransform>();
        return place;
    }

    private void DrawPreview(Ui card)
    {
        _buildingNextLevel = card.Child("Level").Dock(Edge.Top, 44 * Sizes.Unit, 12 * Sizes.Unit).CardTitle("building.level")
            .Get<LocalizationModule>();
        // The picture named here is only a first filling, which UpdateView replaces with the
        // building's preview.
        _buildingIcon = card.Child("Building").Fill(24 * Sizes.Unit, 64 * Sizes.Unit, 24 * Sizes.Unit, 56 * Sizes.Unit)
            .Icon("map/objects/cottage_1").Get<Image>();

        // They tell among how many buildings the arrows choose.
        _dotItems = card.Child("Dots").Dock(Edge.Bottom, 24 * Sizes.Unit, 18 * Sizes.Unit).Row(Sizes.SmallGap).Add<ListView>();
        _dotItems.Element = DotItemView.Address;
    }

    private void DrawPrice(Ui side)
    {
        var title = side.Child("Title").Dock(Edge.Top, 40 * Sizes.Unit);
        _upgradeTitle = title.Child("Upgrade").Fill().Heading("building.upgrade.title").ShownIn(UPGRADE).Get<LocalizationModule>();
        // Not stored, unlike the upgrade title, because UpdateView has no levels to fill into it.
        title.Child("Restore").Fill().Heading("building.restore.title").ShownIn(RESTORE);
        _buildingInfo = side.Child("Info").Fill(top: 40 * Sizes.Unit, bottom: 384 * Sizes.Unit).Note().AlignText(TextAlign.Center)
            .Get<LocalizationModule>();
        _costItems = side.Child("Items").Fill(top: 84 * Sizes.Unit, bottom: 92 * Sizes.Unit).Row(Sizes.SmallGap).Add<ListView>();
        _costItems.Element = BuildingPriceItemModel.Address;
        // Buy and Upgrade share this place. UpdateView shows Upgrade only when nothing is lacking,
        // and Buy gets a null price then.
        var main = side.Child("Main").Dock(Edge.Bottom, Sizes.ButtonHeight);
        _buyButton = SellButton.Build(main.Child("Buy"), OnBuyClicked, Sizes.ButtonWidth, Sizes.ButtonHeight);
        var upgrade = main.Child("Upgrade").GreenButton("building.upgrade.button", OnUpgradeClicked);
        upgrade.Add<Anchor>().SetId("UpgradeBuilding_FullUpgrade");
        _upgradeButton = upgrade;
    }
}
