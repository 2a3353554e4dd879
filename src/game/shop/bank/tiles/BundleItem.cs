/*
 * Draws one pack as a small inset tray with an icon and an amount. Build creates the ItemPackView
 * and links its two parts, and Initialize hands it the pack, so Build has to come first.
 */
using Core.Items;
using Core.UI.Components;
using Engine.Assets;
using Engine.Text;
using Engine.Ui;
using Game.Look;

namespace Bank.View;

/// <summary>One of the things that a tile gives.</summary>
[Template(Address)]
public sealed class BundleItem : ListViewComponent<IPack>
{
    public const string Address = "Assets/GameAssets/UI/Bank/BundleItem";

    private ItemPackView _packView = null!;

    public override Flow Initialize()
    {
        _packView.Setup(Model);
        // Nothing is waited for, so the tile's rows can go on at once.
        return Flow.Completed;
    }

    private static SceneObject Build()
    {
        const float Size = 59 * Sizes.Unit;
        var tray = Ui.New("Pack").Size(Size, Size).Inset();
        var view = tray.Add<BundleItem>();
        view._packView = tray.Add<ItemPackView>();
        view._packView.Icon = tray.Child("Icon").Fill(10, 8, 10, 16).Icon("items/coin").Get<Image>();
        // Almost as wide as the tray, 0.96 of 59 units, which leaves room for long amounts.
        view._packView.Amount = tray.Child("Amount").Anchor(0.5f, 0.16f).Size(Size * 0.96f, 28 * Sizes.Unit).Count().Get<Label>();
        return tray;
    }
}
