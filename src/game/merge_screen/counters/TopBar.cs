/*
 * Puts together the bar with the level, energy and coins, and on request the map's energy. AddTo
 * lays out the row; the helpers build a place for each item and attach the widget that keeps it up
 * to date. Plain items get a Widget, while the level and the energy have widgets of their own, as
 * they show more than a number.
 */
using Core.Items;
using Core.UI.Components;
using Core.UI.StateView;
using Engine.Assets;
using Engine.Text;
using Engine.Ui;
using Game.FlyItems;
using Game.Look;
using ItemConfig = Game.Items.ItemConfig;
using Timer = Core.UI.Components.Timer;

namespace Game.UI;

/// <summary>The player's level and counters, along the upper edge of the map and of the merge board.</summary>
public static class TopBar
{
    private const float Height = 84 * Sizes.Unit;
    private const float RoomForButton = 110 * Sizes.Unit;

    /// <summary>Lays the bar along the upper edge, with room for a button at its end.</summary>
    /// <param name="page">What it belongs to.</param>
    /// <param name="withMetaEnergy">Whether it also counts what is spent on the map.</param>
    public static void AddTo(Ui page, bool withMetaEnergy)
    {
        // Loaded on the spot, since the items are needed to build the row. The config has to be
        // there, or reading its items fails.
        var items = AssetStore.Current.LoadNow<ItemConfig>("Common/Configs/ItemConfig")!;
        var bar = page.Child("Counters").Dock(Edge.Top, Height, 6 * Sizes.Unit)
            .Row(44 * Sizes.Unit, new(20 * Sizes.Unit, 0, RoomForButton, 0));
        AddLevel(bar.Child("Level"), items.Experience);
        // This and its twin at the end share the spare width equally, which centres the counters
        // between the level and the room for the button.
        bar.Child("Left").Flexible(width: 1);
        AddEnergy(bar.Child("Energy"), items.Energy);
        Add(bar.Child("Coins"), items.Coin, "items/coin");
        if (withMetaEnergy)
        {
            Add(bar.Child("MetaEnergy"), items.MetaEnergy, "items/lantern_oil");
        }

        bar.Child("Right").Flexible(width: 1);
    }

    private static void Add(Ui place, ItemReference item, string icon)
    {
        var number = Counter(place, item, icon);
        place.Element.Add(new Widget { Item = item, Animator = number });
    }

    private static void AddEnergy(Ui place, ItemReference item)
    {
        var number = Counter(place, item, "items/energy");
        // The looks take their names from the widget's constants, because the widget switches them
        // by these. The time is shown in PROGRESS only, so it disappears when the energy is full.
        var time = place.States(RechargeableWidget.PROGRESS, RechargeableWidget.MAXIMUM)
            .Child("Time").Anchor(0.5f, 0).At(0, -8 * Sizes.Unit).Size(150 * Sizes.Unit, 26 * Sizes.Unit)
            .Number(Sizes.Count).ShownIn(RechargeableWidget.PROGRESS).Untouchable();
        place.Element.Add(new RechargeableWidget
        {
            Item = item,
            Animator = number,
            Container = place.Get<StateViewContainer>(),
            Timer = time.Add<Timer>(),
        });
    }

    private static void AddLevel(Ui place, ItemReference experience)
    {
        // The width is the sum of its parts: a star of 84 at the left and a bar of 190 at the
        // right make 274. Change one and the total must follow, or they overlap or drift apart.
        place.Size(274 * Sizes.Unit, Height);
        var bar = place.Child("Bar").Anchor(1, 0.5f).Pivot(1, 0.5f).ProgressBar(190 * Sizes.Unit);
        var star = place.Child("Star").Anchor(0, 0.5f).Pivot(0, 0.5f).Size(Height, Height).Icon("items/experience").LandingPlace(experience);
        var level = star.Child("Number").Fill(bottom: 2 * Sizes.Unit).Number(27 * Sizes.Unit, Inks.LevelRim);

        // The bar's own text is the number that the player has; what is needed stands behind it.
        var texts = bar.Child("Texts").Fill().Horizontal(6 * Sizes.Unit);
        // Together the three texts read like 30/120. The slash is fixed, the first number belongs
        // to the animator, and LevelWidget writes the last.
        var count = texts.Child("Count").Number(Sizes.Count, Inks.ProgressRim);
        texts.Child("Of").Number(Sizes.Count, Inks.ProgressRim).Get<Label>().Text = "/";
        var maximum = texts.Child("Maximum").Number(Sizes.Count, Inks.ProgressRim);
        place.Element.Add(new LevelWidget
        {
            Item = experience,
            Animator = count.Add<BurstAnimator>(),
            Slider = bar.Get<ProgressBar>(),
            Maximum = maximum.Get<Label>(),
            Level = level.Get<Label>(),
        });
    }

    private static BurstAnimator Counter(Ui place, ItemReference item, string icon)
    {
        var number = place.Pill(icon).Add<BurstAnimator>();
        number.UseNumberGroups = true;
        // Experience lands on the star, other items on the icon inside their pill. It is looked up
        // by name, so it must go on being called Icon.
        new Ui(place.Element.Transform.Find("Icon")!.SceneObject).LandingPlace(item);
        return number;
    }
}
