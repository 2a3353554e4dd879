/*
 * Builds the object tree of the building popup and of one reward cell, and stores the parts that
 * change in the fields of BuildingPopup. The left card holds the picture and the timer, and
 * DrawGrowth fills the right side with progress, rewards and buttons. Texts and pictures set here
 * are starting values that the other half of the class replaces while showing.
 */
using Core.UI.Components;
using Engine.Assets;
using Engine.Text;
using Engine.Ui;
using Game.Expedition.UI;
using Game.Look;

namespace Game.Meta.UI.BuildingPopup;

[Template(BuildingPopupModel.Address)]
public sealed partial class BuildingPopup
{
    private static SceneObject Build()
    {
        var window = Ui.New("BuildingPopup");
        var view = window.Add<BuildingPopup>();
        var page = window.Window(760 * Sizes.Unit, 480 * Sizes.Unit, out view._title);
        view._title.UpdateKey("building.popup.title");
        var left = page.Child("Building").Dock(Edge.Left, 250 * Sizes.Unit).Card();
        view._buildingIcon = left.Child("Icon").Fill(20 * Sizes.Unit, 20 * Sizes.Unit, 20 * Sizes.Unit, 60 * Sizes.Unit)
            .Icon("map/objects/cottage_1").Get<Image>();
        view._timer = left.Child("Timer").Dock(Edge.Bottom, 44 * Sizes.Unit, 10 * Sizes.Unit).CardTitle().Add<Timer>();
        // Starts at 266 units, which leaves a gap of 16 beside the card of 250.
        view.DrawGrowth(page.Child("Growth").Fill(left: 266 * Sizes.Unit));
        return window;
    }

    private void DrawGrowth(Ui side)
    {
        // An empty holder; ShowDescription puts the source icon into it if the blueprint names
        // one.
        _sourceIconContainer = side.Child("Source").Anchor(0, 1).Pivot(0, 1).Size(48 * Sizes.Unit, 48 * Sizes.Unit);
        _progress = side.Child("Progress").Anchor(0.5f, 1).Pivot(0.5f, 1).At(0, -8 * Sizes.Unit).ProgressBar(300 * Sizes.Unit)
            .Add<ProgressControl>();
        var info = side.Child("Info").Anchor(1, 1).Pivot(1, 1).RoundButton(Paint.Blue, "ui/icon_info", OnInfoClick, 52 * Sizes.Unit);
        // OnInfoClick finds the button by this id to place its tooltip, so the two strings must
        // stay the same.
        info.Add<Anchor>().SetId("info_button");
        _rewardTitle = side.Child("RewardTitle").Fill(top: 70 * Sizes.Unit, bottom: 266 * Sizes.Unit).Heading("building.popup.rewards")
            .Get<LocalizationModule>();
        _rewards = side.Child("Rewards").Fill(top: 120 * Sizes.Unit, bottom: 100 * Sizes.Unit).Row(Sizes.SmallGap).Add<ListView>();
        // The list makes its cells from this template. The popup spawns them as ItemControl, which
        // is why RewardItem adds that component to its root.
        _rewards.Element = RewardItem.Address;
        var refresh = side.Child("Refresh").Anchor(0.5f, 0).Pivot(0.5f, 0);
        _refreshPrice = refresh.PriceButton(OnRefreshClick).Amount;
        _refreshButton = refresh;
    }
}

[Template(Address)]
internal static class RewardItem
{
    public const string Address = "Assets/GameAssets/Meta/UI/Buildings/BuildingPopup/Reward";

    private static SceneObject Build()
    {
        const float Size = 92 * Sizes.Unit;
        var reward = Ui.New("Reward");
        var item = reward.ItemTray(Size);
        var count = reward.Child("Count").Dock(Edge.Bottom, 26 * Sizes.Unit).Count().Untouchable();
        // Joins the picture and the count, so that one ItemControl can show a pack in both.
        reward.Element.Add(new ItemControl { Icon = item.Get<ItemView>(), Text = count.Get<Label>() });
        return reward;
    }
}
