/*
 * Draws HUD pieces that need no knowledge of the place: Draw sets out a whole HUD, and
 * CaptionedButton makes the round button with a label that other layouts use too.
 */
using Core.Localization;
using Engine.Text;
using Engine.Ui;
using Game.Journal;
using Game.Look;
using Game.Settings;

namespace Game.Common;

/// <summary>What the templates of both HUDs have in common.</summary>
internal static class HUDBuilder
{
    private const float TravelDiameter = 104 * Sizes.Unit;
    private const float IconScale = 1.3f;
    private const float CaptionSize = 22 * Sizes.Unit;

    /// <summary>Draws everything that does not depend on the place.</summary>
    public static void Draw(this Ui hud, LocationHUD view, LocalizationText travelText, Action travel)
    {
        TopBar.AddTo(hud, view.ShowMetaEnergy);
        SettingsButton.AddTo(hud);
        JournalButton.AddTo(hud);
        hud.Child("Travel").Anchor(0, 0).Pivot(0, 0).At(Sizes.ScreenMargin, Sizes.ScreenMargin)
            .CaptionedButton(Paint.Gold, "map/objects/rowing_boat", travelText, TravelDiameter, travel);
        Meta.UI.MergeButton.AddTo(hud);
    }

    /// <summary>A large round button that says below what it does.</summary>
    public static Ui CaptionedButton(
        this Ui ui, Paint paint, string icon, LocalizationText caption, float diameter, Action onClick)
    {
        ui.RoundButton(paint, icon, onClick, diameter);
        // RoundButton has to run first, as it makes the Icon child. Only the picture grows by 1.3,
        // not the button.
        ui.Element.Transform.Find("Icon")!.SceneObject.Rect.SizeDelta *= IconScale;
        // Sits at the middle of the bottom edge. With a diameter of 104 units it is about 148 wide
        // and 33 high, so it is wider than the button. Being untouchable, it takes no clicks.
        ui.Child("Caption").Anchor(0.5f, 0).At(0, CaptionSize * 0.3f).Size(diameter * 1.42f, CaptionSize * 1.5f)
            .Text("", CaptionSize, Inks.White, new Rim(Inks.Ink)).Say(caption).Untouchable();
        // The same element comes back, so callers can go on adding children to the button.
        return ui;
    }
}
