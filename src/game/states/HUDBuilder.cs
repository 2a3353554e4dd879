using Core.Localization;
using Engine.Ui;
using Game.Look;

namespace Game.Common;

/// <summary>What the templates of both HUDs have in common.</summary>
internal static class HUDBuilder
{
    /// <summary>Names the place on a ribbon at the upper edge.</summary>
    public static void PlaceName(this Ui hud, LocalizationText name) =>
        hud.Child("Place").Anchor(0.5f, 1).Pivot(0.5f, 1).At(0, -Sizes.ScreenMargin).Size(1100, 164).Image("ui/ribbon_title")
            .Child("Name").Fill(left: 150, right: 150, bottom: 34).Title(name);

    /// <summary>Leads to the other place, from the lower left corner.</summary>
    public static void TravelButton(this Ui hud, LocalizationText text, Action onClick) =>
        hud.Child("Travel").Anchor(0, 0).Pivot(0, 0).At(Sizes.ScreenMargin, Sizes.ScreenMargin).GoldButton(text, onClick);
}
