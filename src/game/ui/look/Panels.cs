using Core.Common.Components;
using Core.Localization;
using Core.UI.Components;
using Core.UI.Components.RTL;
using Core.UI.Components.Window;
using Engine.Drawing;
using Engine.Ui;
using Game.UI;

namespace Game.Look;

/// <summary>What things lie on.</summary>
public static class Panels
{
    /// <summary>The picture of the sea.</summary>
    public const string BACKDROP = "ui/backdrop";

    /// <summary>How far what scrolls has to go on beyond a window's page to vanish behind the frame.</summary>
    public const float BeyondPage = 14 * Sizes.Unit;

    private const float RibbonHeight = 96 * Sizes.Unit;

    // How far the ribbon stands above the window.
    private const float RibbonRise = 44 * Sizes.Unit;

    /// <summary>
    /// Makes the element a whole window: a dim veil, a framed page with a title on a ribbon, a close button. Goes on with
    /// the page's free area.
    /// </summary>
    public static Ui Window(this Ui ui, LocalizationText title, float width, float height) =>
        ui.Window(title, width, height, out _);

    /// <summary>The same for a window whose title depends on what it shows.</summary>
    public static Ui Window(this Ui ui, float width, float height, out LocalizationModule title) =>
        ui.Window(default, width, height, out title);

    /// <summary>Fills the screen with the sea, whatever its shape; what doesn't fit is cut off.</summary>
    public static Ui Backdrop(this Ui ui, string picture = BACKDROP)
    {
        ui.Size(1600 * Sizes.Unit, 900 * Sizes.Unit).Image(picture);
        ui.Element.Add(new RectScaler { Mode = RectScaler.ScaleMode.FitByHeight });
        return ui;
    }

    /// <summary>
    /// Has a backdrop drawn before it appears, so that the game doesn't stop for it. The player can do nothing meanwhile: a
    /// second tap would reach what is about to be covered.
    /// </summary>
    public static async Flow PrepareBackdrop(Picture picture, float scale = 1)
    {
        using var block = EventSystemContainer.Block(picture);
        var ratio = Screen.Size / picture.Size;
        await Stage.Current.Prepare(picture, picture.Size * Math.Max(ratio.X, ratio.Y) * scale);
    }

    /// <summary>A light panel for one matter among others.</summary>
    public static Ui Card(this Ui ui, bool isReady = false)
    {
        ui.Element.GetOrAdd<RTLPage>();
        return ui.Image(isReady ? "ui/panel_card_ready" : "ui/panel_card");
    }

    /// <summary>A shallow tray in a card or window, as for an item.</summary>
    public static Ui Inset(this Ui ui) => ui.Image("ui/panel_inset");

    private static Ui Window(this Ui ui, LocalizationText title, float width, float height, out LocalizationModule titleModule)
    {
        var body = ui.WindowBody(width, height).Image("ui/panel_window");
        body.Add<RTLPage>();
        var page = body.Child("Page").Fill(
            left: 40 * Sizes.Unit, top: 64 * Sizes.Unit, right: 40 * Sizes.Unit, bottom: 36 * Sizes.Unit);
        var ribbon = body.Child("Ribbon").Anchor(0.5f, 1).Pivot(0.5f, 1).At(0, RibbonRise)
            .Size(width - (80 * Sizes.Unit), RibbonHeight).Image("ui/ribbon_title");
        titleModule = ribbon.Child("Title").Fill(left: RibbonHeight, right: RibbonHeight, bottom: RibbonHeight * 0.2f)
            .Title(title).Get<LocalizationModule>();
        body.Child("Close").Anchor(1, 1).At(-17 * Sizes.Unit, -18 * Sizes.Unit)
            .RoundButton(Paint.Red, "ui/icon_close", diameter: 70 * Sizes.Unit).ClosesWindow();
        return page;
    }
}
