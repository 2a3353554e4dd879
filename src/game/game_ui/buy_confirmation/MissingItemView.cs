/*
 * Shows one entry of the popup's list as a tray with an item and, where useful, a number. Build
 * makes the tray and sets both fields; Initialize then fills them from the Model.
 */
using Core.Items;
using Core.UI.Components;
using Engine.Assets;
using Engine.Text;
using Engine.Ui;
using Game.Look;

namespace Game.BuyConfirmationPopup;

/// <summary>Something that the player would buy, and how many of it if there are several.</summary>
[Template(Address)]
public sealed class MissingItemView : ListViewComponent<ConsumablePack>
{
    public const string Address = "Assets/GameAssets/Module/BuyConfirmationPopup/MissingItem";
    /// <summary>
    /// The popup's row takes its height from this too.
    /// </summary>
    public const float Size = 84 * Sizes.Unit;

    private ItemView _item = null!;
    private Label _count = null!;

    public override Flow Initialize()
    {
        _item.Item = Model.Reference;
        // An amount of 3 shows "3"; an amount of 1 leaves the label empty.
        _count.Text = Model.Amount > 1 ? $"{Model.Amount}" : "";
        return Flow.Completed;
    }

    private static SceneObject Build()
    {
        var tray = Ui.New("MissingItem");
        var view = tray.Add<MissingItemView>();
        view._item = tray.ItemTray(Size).Get<ItemView>();
        view._count = tray.Child("Count").Anchor(0.5f, 0).At(0, Size * 0.17f).Size(Size * 0.9f, Size * 0.34f).Count().Get<Label>();
        return tray;
    }
}
