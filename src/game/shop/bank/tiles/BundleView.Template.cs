using Core.Localization;
using Core.UI.Components;
using Core.UI.Components.RTL;
using Core.UI.StateView;
using Engine.Drawing;
using Engine.Motion;
using Engine.Text;
using Engine.Ui;
using Game.Look;

namespace Bank.View;

public partial class BundleView
{
    internal const float Gap = 23 * Sizes.Unit;
    internal const float Height = 491 * Sizes.Unit;
    internal const float LargeWidth = 295 * Sizes.Unit;
    internal const float SmallWidth = 207 * Sizes.Unit;
    internal const float SmallHeight = (Height - Gap) / 2;

    /// <summary>How far badges reach beyond the tile.</summary>
    internal const float Overhang = 27 * Sizes.Unit;

    private const string Normal = "Normal";
    private const string Special = "Special";
    private const string Waiting = "Waiting";
    private const string Enable = "Enable";

    /// <summary>A tall tile with a large picture and all that the player gets.</summary>
    internal static SceneObject BuildLarge(string name, bool isPaidInItems)
    {
        const float Picture = 190 * Sizes.Unit;
        const float Tray = 59 * Sizes.Unit;
        var (tile, view) = Begin(name, LargeWidth, Height);
        view.AddTitle(tile, Sizes.Heading, 46 * Sizes.Unit);
        tile.Child("Rays").Anchor(0.5f, 0.62f).Size(Picture * 1.4f, Picture * 1.4f).Icon("ui/rays").Alpha(0.6f).Untouchable();
        view._icon = tile.Child("Picture").Anchor(0.5f, 0.62f).Size(Picture, Picture).Icon("items/coin").Untouchable().Get<Image>();

        var packs = tile.Child("Packs").Dock(Edge.Bottom, Tray, margin: 0).At(0, 113 * Sizes.Unit).Horizontal(9 * Sizes.Unit).Untouchable();
        view._packs = packs.Add<ListView>();
        view._packs.Element = BundleItem.Address;

        var button = tile.Child("Buy").Anchor(0.5f, 0).Pivot(0.5f, 0).At(0, 20 * Sizes.Unit);
        const float Width = 227 * Sizes.Unit;
        const float ButtonHeight = 66 * Sizes.Unit;
        view._price = isPaidInItems
            ? button.PriceButton(view.OnClick, Width, ButtonHeight).Amount
            : button.GreenButton(default, view.OnClick, Width, ButtonHeight).Caption("");
        view.AddBadges(tile, 1);
        return view.SceneObject;
    }

    /// <summary>A low tile for one thing.</summary>
    internal static SceneObject BuildSmall(string name)
    {
        const float Side = 16 * Sizes.Unit;
        var (tile, view) = Begin(name, SmallWidth, SmallHeight);
        view.AddTitle(tile, Sizes.Count, 34 * Sizes.Unit);
        view._icon = tile.Child("Picture").Fill(Side, 38 * Sizes.Unit, Side, 84 * Sizes.Unit).Icon("items/coin").Untouchable().Get<Image>();
        view._newCount = tile.Child("Count").Anchor(0.5f, 0.37f).Size(SmallWidth * 0.8f, 34 * Sizes.Unit)
            .Number(Sizes.Heading, Inks.Ink).Untouchable().Get<Label>();
        view._price = tile.Child("Buy").Anchor(0.5f, 0).Pivot(0.5f, 0).At(0, 12 * Sizes.Unit)
            .GreenButton(default, view.OnClick, 161 * Sizes.Unit, 48 * Sizes.Unit).Caption("");
        view.AddBadges(tile, 0.74f);
        return view.SceneObject;
    }

    /// <summary>A low tile that shows a little of what is behind it.</summary>
    internal static SceneObject BuildMore(string name)
    {
        const float Picture = 92 * Sizes.Unit;
        var (tile, view) = Begin(name, SmallWidth, SmallHeight);
        var pictures = tile.Child("Hidden").Anchor(0.5f, 0.7f).Size(SmallWidth, Picture).Horizontal(-4 * Sizes.Unit).Untouchable();
        view._hidden = [.. Enumerable.Range(0, 2).Select(i => pictures.Child($"{i}").Size(Picture, Picture).Icon("items/coin").Get<Image>())];
        view._title = tile.Child("More").Anchor(0.5f, 0.28f).Size(SmallWidth * 0.85f, 40 * Sizes.Unit)
            .Number(Sizes.Heading, Inks.Ink).Say(default).Untouchable().Get<LocalizationModule>();
        tile.Child("Dots").Anchor(0.5f, 0.13f).Size(60 * Sizes.Unit, 24 * Sizes.Unit).Text("•••", Sizes.Count, Inks.SoftInk).Untouchable();
        return view.SceneObject;
    }

    /// <summary>Goes on with the card, which springs under the finger; what is around it lets it appear.</summary>
    private static (Ui Tile, BundleView View) Begin(string name, float width, float height)
    {
        const float Time = 0.28f;
        var place = Ui.New(name).Size(width, height).States(Normal, Special).Alpha(0);
        var view = place.Add<BundleView>();
        var group = place.Get<CanvasGroup>();
        view._container = place.Get<StateViewContainer>();
        view._animator = place.Add<Animator>();
        view._animator.State(Waiting, 0, s => s.Fade(group, 0, 0));
        view._animator.State(Enable, Time, s => s.Fade(group, 0, 1, duration: Time / 2).Scale(place, 0.7f, 1, Ease.OutBack)).On(Enable);

        var tile = place.Child("Card").Fill().Button("ui/panel_card", view.OnClick).Clicks();
        tile.Child("Special").Fill().Card(isReady: true).Untouchable().ShownIn(Special);
        return (tile, view);
    }

    private void AddTitle(Ui tile, float size, float height) => _title = tile.Child("Title")
        .Anchor(0.5f, 1).Pivot(0.5f, 1).At(0, -Sizes.SmallGap).Size(SceneObject.Rect.Size.X - (2 * Sizes.Gap), height)
        .Text("", size, Inks.Ink).Say(default).Untouchable().Get<LocalizationModule>();

    private void AddBadges(Ui tile, float scale)
    {
        var badges = tile.Child("Badges").Anchor(1, 1).Pivot(1, 1).At(Overhang * 0.9f, Overhang)
            .Horizontal(align: Align.UpperRight).Fit().Untouchable().States("None", "Best", "Popular", "Sale");
        _sale = badges.Get<StateViewContainer>();
        Ribbon("Popular", "bank.badge.popular", Inks.LevelRim).ShownIn("Popular", "BestPopular", "PopularSale", "BestPopularSale");
        Ribbon("Best", "bank.badge.best", Paint.Gold.Rim()).ShownIn("Best", "BestPopular", "BestSale", "BestPopularSale");

        var seal = badges.Child("Sale").Size(90 * scale * Sizes.Unit, 103 * scale * Sizes.Unit).Icon("ui/badge_sale")
            .ShownIn("Sale", "BestSale", "PopularSale", "BestPopularSale");
        _discount = seal.Child("Discount").Fill(left: 16 * Sizes.Unit, right: 16 * Sizes.Unit, bottom: 20 * scale * Sizes.Unit)
            .Number(Sizes.Count, Paint.Red.Rim()).Get<Label>();

        Ui Ribbon(string kind, LocalizationText text, Color rim)
        {
            var ribbon = badges.Child(kind).Size(168 * scale * Sizes.Unit, 52 * scale * Sizes.Unit).Image($"ui/badge_{kind.ToLowerInvariant()}");
            ribbon.Add<LeftToRight>();
            ribbon.Child("Text").Fill(left: 58 * scale * Sizes.Unit, right: 20 * scale * Sizes.Unit, bottom: 8 * scale * Sizes.Unit)
                .Text("", 24 * scale * Sizes.Unit, Inks.White, new Rim(rim)).Say(text);
            return ribbon;
        }
    }
}
