/*
 * Builds the window's objects in code and hands the popup component those that change later: the
 * timer, the price label and the two buttons. It sets no model data; ShowInitiation and Update
 * fill that in.
 */
using Engine.Assets;
using Engine.Text;
using Engine.Ui;
using Game.Look;

namespace Game.Processes.Speedup.UI;

[Template(AccelerationPopupModel.Address)]
public sealed partial class AccelerationPopup
{
    private static SceneObject Build()
    {
        var window = Ui.New("AccelerationPopup");
        var popup = window.Add<AccelerationPopup>();
        var page = window.Window("ui.speedup.title", 640 * Sizes.Unit, 420 * Sizes.Unit);
        var time = page.Child("Time").Anchor(0.5f, 0.78f).Size(300 * Sizes.Unit, 64 * Sizes.Unit).Row(Sizes.SmallGap);
        time.Child("Clock").Size(56 * Sizes.Unit, 56 * Sizes.Unit).Icon("ui/icon_time");
        popup._timer = time.Child("Left").Size(110 * Sizes.Unit, 56 * Sizes.Unit).Heading().Add<Timer>();
        page.Child("Text").Anchor(0.5f, 0.52f).Size(520 * Sizes.Unit, 64 * Sizes.Unit).Body("ui.speedup.text").AlignText(TextAlign.Center);

        popup._freeButton = page.Child("Free").Anchor(0.5f, 0.17f).GreenButton("ui.speedup.free", popup.OnFreeClick);
        // It takes the same place as the free button, so UpdateButtons has to keep just one of the
        // two active.
        var paid = page.Child("Paid").Anchor(0.5f, 0.17f);
        popup._cost = paid.PriceButton(popup.OnSpeedUpClick).Amount;
        popup._speedUpButton = paid;
        return window;
    }
}
