/*
 * Builds the tray for one reward, an icon with its amount, and fills the two fields through which
 * Initialize later sets the pack and the anchor's id.
 */
using Core.UI.Components;
using Engine.Assets;
using Engine.Text;
using Engine.Ui;
using Game.Look;

namespace Game.Rewards;

[Template(Address)]
public partial class RewardView
{
    /// <summary>
    /// The reward windows give it to their list as the element to spawn.
    /// </summary>
    public const string Address = "Assets/GameAssets/UI/RewardView";

    private static SceneObject Build()
    {
        // The amount's width follows from it: 0.84 of 106 is about 89 units.
        const float Size = 106 * Sizes.Unit;
        var tray = Ui.New("Reward").Size(Size, Size).Inset();
        var view = tray.Add<RewardView>();
        view._anchor = tray.Add<Anchor>();
        view._itemPackView = tray.Add<ItemPackView>();
        view._itemPackView.Icon = tray.Child("Icon").Fill(18, 10, 18, 26).Icon("items/coin").Get<Image>();
        view._itemPackView.Amount = tray.Child("Amount").Anchor(0.5f, 0.17f).Size(Size * 0.84f, Sizes.Heading * 1.3f)
            .Number(Sizes.Heading, Inks.Ink).AlignText(TextAlign.Right).Get<Label>();
        return tray;
    }
}
