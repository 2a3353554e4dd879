using Core.UI;
using Core.UI.Components;
using Engine.Motion;
using Engine.Ui;
using Game.Look;
using Game.Meta.UI;
using Game.UI;

namespace Game.Common;

/// <summary>The player's level and counters, along the upper edge of a HUD, or of a window in which the player trades.</summary>
internal static class TopBar
{
    private const float Height = 84 * Sizes.Unit;
    private const float RoomForSettings = 110 * Sizes.Unit;
    private const float TimeToAppear = 0.1f;

    /// <summary>Puts it over a window that gives something while it is open, and the merge button's picture, too.</summary>
    public static Ui AddOver(Ui window)
    {
        var counters = window.Child("Counters").Fill().Untouchable();
        AddTo(counters);
        MergeButton.AddLandingPlace(counters);

        // Not before those of the HUD have left, or the window whose title lies there.
        var group = counters.Get<CanvasGroup>();
        counters.Add<Animator>().State("Coming", UIAnimator.DURATION + TimeToAppear, s => s.Fade(group, 0, 1, at: UIAnimator.DURATION));
        return counters;
    }

    public static void AddTo(Ui hud, Action? showEnergyBank = null, Action? showBank = null, Action? showMetaEnergy = null)
    {
        var bar = hud.Child("Counters").Dock(Edge.Top, Height, 10 * Sizes.Unit)
            .Horizontal(44 * Sizes.Unit, new(10 * Sizes.Unit, 0, RoomForSettings, 0));
        LevelWidget.Build(bar.Child("Level"));
        bar.Child("Left").Flexible(width: 1);
        RechargeableWidget.Build(bar.Child("Energy"), items => items.Energy, "items/energy", showEnergyBank);
        Widget.BuildCounter(bar.Child("Coins"), items => items.Coin, "items/coin", showBank);
        AddOil(bar.Child("MetaEnergy"), showMetaEnergy);
        bar.Child("Right").Flexible(width: 1);
    }

    // Veils darken the counter with all others. A lesson lifts what is around it.
    private static void AddOil(Ui place, Action? showMetaEnergy)
    {
        place.Horizontal();
        var counter = place.Child("Counter");
        Widget.BuildCounter(counter, items => items.MetaEnergy, "items/lantern_oil");
        if (showMetaEnergy is null)
        {
            return;
        }

        place.Button(showMetaEnergy).Clicks().Add<Anchor>().SetId("hud_meta_energy");
        counter.Child("Point").Anchor(0.8f, 0.7f).Size(1, 1).Add<Anchor>().SetId("hud_meta_energy_point");
    }
}
