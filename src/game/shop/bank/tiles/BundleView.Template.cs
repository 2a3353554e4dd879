/*
 * Holds the building blocks from which tile templates put together a BundleView. Begin comes
 * first: it makes the outer place, the view with its animator, and the card, which it returns for
 * the Add methods to fill. Each Add method creates a part and stores it in a field. Fields of
 * parts that a template leaves out stay null or empty, and the view skips them when it is filled.
 */
using Core.Localization;
using Core.UI.Components;
using Core.UI.Components.RTL;
using Core.UI.StateView;
using Engine.Drawing;
using Engine.Motion;
using Engine.Text;
using Engine.Ui;
using Game.Look;
using Game.Merge.UI;

namespace Bank.View;

/// <summary>What tiles are drawn of. Each takes what it has room for.</summary>
public partial class BundleView
{
    public const float Height = 491 * Sizes.Unit;
    public const float LargeWidth = 295 * Sizes.Unit;
    public const float SmallWidth = 207 * Sizes.Unit;
    /// <summary>
    /// Two small tiles and the gap between them are as tall as a large one: (491 - 23) / 2 = 234
    /// units, and 234 + 23 + 234 = 491.
    /// </summary>
    public const float SmallHeight = (Height - Gap) / 2;

    internal const float Gap = 23 * Sizes.Unit;

    /// <summary>How far badges reach beyond the tile.</summary>
    internal const float Overhang = 27 * Sizes.Unit;

    /// <summary>
    /// Normal and Special are states of the container and decide whether the highlight on the card
    /// is shown.
    /// </summary>
    private const string Normal = "Normal";
    private const string Special = "Special";
    /// <summary>
    /// Waiting and Enable are states of the animator. Enable is also the name of the trigger that
    /// Show sets.
    /// </summary>
    private const string Waiting = "Waiting";
    private const string Enable = "Enable";

    /// <summary>Goes on with the card, which springs under the finger; what is around it lets it appear.</summary>
    public static Ui Begin(string name, float width, float height, out BundleView view)
    {
        const float Time = 0.28f;
        // Starts at alpha 0, so that the tile doesn't flash up before the animator holds it in
        // Waiting.
        var place = Ui.New(name).Size(width, height).States(Normal, Special).Alpha(0);
        view = place.Add<BundleView>();
        var group = place.Get<CanvasGroup>();
        view._container = place.Get<StateViewContainer>();
        view._animator = place.Add<Animator>();
        view._animator.State(Waiting, 0, s => s.Fade(group, 0, 0));
        // The fade takes half the time, 0.14 of 0.28, so the tile is fully visible while it still
        // grows past its size and settles.
        view._animator.State(Enable, Time, s => s.Fade(group, 0, 1, duration: Time / 2).Scale(place, 0.7f, 1, Ease.OutBack)).On(Enable);

        var tile = place.Child("Card").Fill().Button("ui/panel_card", view.OnClick).Clicks();
        tile.Get<Button>().IsCostly = true;
        tile.Child("Special").Fill().Card(isReady: true).Untouchable().ShownIn(Special);
        // This is the card and not the root. Templates must return view.SceneObject, or the fading
        // place around the card is lost.
        return tile;
    }

    /// <summary>
    /// Takes the width from the root, which Begin has sized already: a large tile leaves 295 units
    /// less two gaps.
    /// </summary>
    public void AddTitle(Ui tile, float size, float height) => AddTitle(tile.Child("Title")
        .Anchor(0.5f, 1).Pivot(0.5f, 1).At(0, -Sizes.SmallGap).Size(SceneObject.Rect.Size.X - (2 * Sizes.Gap), height).Text("", size, Inks.Ink));

    /// <summary>
    /// For a text that the template has placed itself. The key is empty here and comes from the
    /// model in Initialize.
    /// </summary>
    public void AddTitle(Ui text) => _title = text.Say(default).Untouchable().Get<LocalizationModule>();

    public void AddIcon(Ui place) => _icon = place.Untouchable().Add<IconView>();

    /// <summary>How much there is of the main thing.</summary>
    public void AddCount(Ui place)
    {
        // Number makes the label that the next line fetches, so the two can't be swapped.
        _newCount = place.Number(Sizes.Heading, Inks.Ink).Untouchable().Add<ItemPackView>();
        _newCount.Amount = place.Get<Label>();
    }

    /// <summary>All that the tile gives, if need be in two rows.</summary>
    public void AddPacks(Ui place)
    {
        place.Vertical(6 * Sizes.Unit).Fit().Untouchable();
        // Initialize expects exactly these two, upper first, and fills the lower one alone when a
        // single row is enough.
        _packs = [Row("Upper"), Row("Lower")];

        ListView Row(string name) => place.Child(name).Horizontal(9 * Sizes.Unit).Element.Add(new ListView { Element = BundleItem.Address });
    }

    /// <summary>A button for money, and one for the item that is asked for instead.</summary>
    public void AddPrice(Ui tile, float width, float height, float bottom)
    {
        // Both buttons fill the same place. UpdatePrices sees to it that the one matching the
        // model is used.
        var place = tile.Child("Buy").Anchor(0.5f, 0).Pivot(0.5f, 0).At(0, bottom).Size(width, height);
        var money = place.Child("Money").GreenButton(default, OnClick, width, height);
        (_moneyButton, _moneyPrice) = (money, money.Caption(""));
        _itemPrice = SellButton.Build(place.Child("Items"), OnClick, width, height);
    }

    public void AddBadges(Ui tile, float scale)
    {
        // The states are the names that FindBadges returns. Two ribbons of 194 units are 388 wide,
        // and 478 with the seal of 90; scaled by 0.79 and 0.64 both come to about 306, close to
        // the 295 of a large tile. One ribbon with the seal is 284 and needs no scaling.
        var badges = tile.Child("Badges").Anchor(1, 1).Pivot(1, 1).At(Overhang * 0.9f, Overhang)
            .Horizontal(align: Align.UpperRight).Fit().Untouchable().States("None", "Best", "Popular", "Sale", "Moar")

            // Several share the width of the tile.
            .When("BestPopularSale", static badges => badges.Scale(0.64f))
            .When("BestPopular", static badges => badges.Scale(0.79f))
            .Otherwise(static badges => badges.Scale(1));
        _sale = badges.Get<StateViewContainer>();
        Ribbon("bank.badge.popular", Inks.LevelRim, "Popular", "BestPopular", "PopularSale", "BestPopularSale");
        Ribbon("bank.badge.best", Paint.Gold.Rim(), "Best", "BestPopular", "BestSale", "BestPopularSale");
        // Kept in a field because its text takes the discount as a parameter; the other two
        // ribbons have fixed texts.
        _moar = Ribbon("bank.badge.moar", Inks.CounterRim, "Moar");

        // Listed for the states that contain Sale, so it can stand beside ribbons, but not beside
        // Moar.
        var seal = badges.Child("Sale").Size(90 * scale * Sizes.Unit, 103 * scale * Sizes.Unit).Icon("ui/badge_sale")
            .ShownIn("Sale", "BestSale", "PopularSale", "BestPopularSale");
        _discount = seal.Child("Discount").Fill(left: 16 * Sizes.Unit, right: 16 * Sizes.Unit, bottom: 20 * scale * Sizes.Unit)
            .Number(Sizes.Count, Paint.Red.Rim()).Get<Label>();

        LocalizationModule Ribbon(LocalizationText text, Color rim, params string[] states)
        {
            // The first state also names the child and its image, "Popular" giving
            // "ui/badge_popular", so the plain name has to come first in the list.
            var ribbon = badges.Child(states[0]).Size(194 * scale * Sizes.Unit, 52 * scale * Sizes.Unit)
                .Image($"ui/badge_{states[0].ToLowerInvariant()}").ShownIn(states);
            ribbon.Add<LeftToRight>();
            return ribbon.Child("Text").Fill(left: 58 * scale * Sizes.Unit, right: 20 * scale * Sizes.Unit, bottom: 8 * scale * Sizes.Unit)
                .Text("", 24 * scale * Sizes.Unit, Inks.White, new Rim(rim)).Say(text).Get<LocalizationModule>();
        }
    }

    /// <summary>Places for a little of what this tile unfolds.</summary>
    internal void AddHidden(params Ui[] places) => _hidden = Array.ConvertAll(places, static place => place.Add<IconView>());
}
