/*
 * Builds the scene objects of the booster purchase window and wires them to the view's private
 * fields. Initialize in the other half of the class fills them from the model, so each field it
 * uses must be assigned here.
 */
using Core.UI.Components;
using Engine.Assets;
using Engine.Text;
using Engine.Ui;
using Game.Look;
using Game.Merge.UI;

namespace Game.Boosters.UI;

[Template(BoosterPurchasePopupModel.PATH)]
public sealed partial class BoosterPurchasePopup
{
    private const float Tray = 150 * Sizes.Unit;

    private static SceneObject Build()
    {
        var window = Ui.New("BoosterPurchasePopup");
        var view = window.Add<BoosterPurchasePopup>();
        var page = window.Window("booster.title", 620 * Sizes.Unit, 430 * Sizes.Unit);
        var tray = page.Child("Item").Anchor(0.5f, 1).Pivot(0.5f, 1).At(0, 0);
        view._itemView = tray.ItemTray(Tray).Get<ItemView>();
        view._anchor = tray.Add<Anchor>();
        view._amount = tray.Child("Amount").Anchor(0.84f, 0.14f).Number(Sizes.Heading, Inks.Ink).Say("booster.amount").Get<LocalizationModule>();
        // Hangs from the top edge, so the negative offset puts the text one gap below the tray.
        view._description = page.Child("Text").Anchor(0.5f, 1).Pivot(0.5f, 1).At(0, -Tray - Sizes.Gap).Size(510 * Sizes.Unit, 70 * Sizes.Unit).Body().AlignText(TextAlign.Center).Get<LocalizationModule>();
        // The lambda reads Model at the moment of the click, so building the window doesn't need
        // one yet.
        view._purchaseButton = SellButton.Build(
            page.Child("Buy").Anchor(0.5f, 0).Pivot(0.5f, 0).At(0, 8 * Sizes.Unit), () => view.Model.Purchase(), Sizes.ButtonWidth, Sizes.ButtonHeight);
        return window;
    }
}
