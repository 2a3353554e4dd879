/*
 * Builds the popup's scene objects in code and fills the fields that the other half of the class
 * works with. Nothing here depends on a model: the items and the price come in later, when the
 * window is initialized and shown.
 */
using Core.UI.Components;
using Engine.Assets;
using Engine.Text;
using Engine.Ui;
using Game.Look;
using Game.Merge.UI;

namespace Game.BuyConfirmationPopup;

[Template(BuyConfirmationPopupModel.Address)]
public sealed partial class BuyConfirmationPopup
{
    private static SceneObject Build()
    {
        var window = Ui.New("BuyConfirmationPopup");
        var view = window.Add<BuyConfirmationPopup>();
        var page = window.Window("buy.confirm.title", 620 * Sizes.Unit, 390 * Sizes.Unit);
        page.Child("Text").Anchor(0.5f, 1).Pivot(0.5f, 1).Size(460 * Sizes.Unit, 80 * Sizes.Unit).Body("buy.confirm.text").AlignText(TextAlign.Center);
        // Starts 88 units below the top, which leaves 8 under the 80 units of text.
        var missing = page.Child("Missing").Anchor(0.5f, 1).Pivot(0.5f, 1).At(0, -88 * Sizes.Unit).Size(500 * Sizes.Unit, MissingItemView.Size).Row(Sizes.SmallGap);
        view._missing = missing.Add<ListView>();
        view._missing.Element = MissingItemView.Address;
        view._sellButton = SellButton.Build(
            page.Child("Ok").Anchor(0.5f, 0).Pivot(0.5f, 0).At(0, 8 * Sizes.Unit), view.OnOKClick, Sizes.ButtonWidth, Sizes.ButtonHeight);
        return window;
    }
}
