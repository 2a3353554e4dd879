/*
 * Defines the three standard tiles, whose addresses BundleListView picks by bundle type. Each
 * Build calls BundleView.Begin for the frame, adds the parts that the tile has room for and
 * returns the view's root. What a Build leaves out simply isn't shown, so the choice of Add calls
 * decides which data of the bundle is seen.
 */
using Engine.Assets;
using Game.Look;

namespace Bank.View;

/// <summary>Several things, below a large picture. A tile for one item alone is a template like this.</summary>
[Template(Address)]
internal static class LargeTile
{
    public const string Address = "Assets/GameAssets/UI/Bank/LargeTile";

    private static SceneObject Build()
    {
        const float Picture = 190 * Sizes.Unit;
        var tile = BundleView.Begin(nameof(LargeTile), BundleView.LargeWidth, BundleView.Height, out var view);
        view.AddTitle(tile, Sizes.Heading, 56 * Sizes.Unit);
        tile.Child("Rays").Anchor(0.5f, 0.62f).Size(Picture * 1.4f, Picture * 1.4f).Icon("ui/rays").Alpha(0.6f).Untouchable();
        view.AddIcon(tile.Child("Picture").Anchor(0.5f, 0.62f).Size(Picture, Picture));
        // The only standard tile with rows of packs, so here the player sees everything the bundle
        // gives.
        view.AddPacks(tile.Child("Packs").Anchor(0.5f, 0).Pivot(0.5f, 0.32f).At(0, 132 * Sizes.Unit));
        view.AddPrice(tile, 227 * Sizes.Unit, 66 * Sizes.Unit, 20 * Sizes.Unit);
        view.AddBadges(tile, 1);
        // The root, not the card held in tile, as the root carries the view and its animation.
        return view.SceneObject;
    }
}

/// <summary>One thing.</summary>
[Template(Address)]
internal static class SmallTile
{
    public const string Address = "Assets/GameAssets/UI/Bank/SmallTile";

    private static SceneObject Build()
    {
        const float Side = 16 * Sizes.Unit;
        var tile = BundleView.Begin(nameof(SmallTile), BundleView.SmallWidth, BundleView.SmallHeight, out var view);
        view.AddTitle(tile, Sizes.Count, 34 * Sizes.Unit);
        view.AddIcon(tile.Child("Picture").Fill(Side, 38 * Sizes.Unit, Side, 84 * Sizes.Unit));
        // With no room for rows, one amount stands for the whole bundle: the currency if there is
        // some, else the first pack.
        view.AddCount(tile.Child("Count").Anchor(0.5f, 0.37f).Size(BundleView.SmallWidth * 0.8f, 34 * Sizes.Unit));
        view.AddPrice(tile, 161 * Sizes.Unit, 48 * Sizes.Unit, 12 * Sizes.Unit);
        // Ribbons shrink with the tile: 194 * 0.74 is about 144 units on a width of 207.
        view.AddBadges(tile, 0.74f);
        return view.SceneObject;
    }
}

/// <summary>Leads to all the rest, and shows a little of it.</summary>
[Template(Address)]
internal static class MoreTile
{
    public const string Address = "Assets/GameAssets/UI/Bank/MoreTile";

    private static SceneObject Build()
    {
        const float Picture = 92 * Sizes.Unit;
        var tile = BundleView.Begin(nameof(MoreTile), BundleView.SmallWidth, BundleView.SmallHeight, out var view);
        // The negative gap lets the two pictures overlap a little: 92 + 92 - 4 = 180 units, within
        // the tile's 207.
        var pictures = tile.Child("Hidden").Anchor(0.5f, 0.7f).Size(BundleView.SmallWidth, Picture).Horizontal(-4 * Sizes.Unit).Untouchable();
        // The number of places given here is the number of hidden bundles shown, taken from the
        // start of the list.
        view.AddHidden(pictures.Child("First").Size(Picture, Picture), pictures.Child("Second").Size(Picture, Picture));
        // Uses the overload for a placed text, as this title stands low in the tile and not at its
        // top edge. There is no price and there are no badges, so those fields stay null.
        view.AddTitle(tile.Child("More").Anchor(0.5f, 0.28f).Size(BundleView.SmallWidth * 0.85f, 40 * Sizes.Unit).Number(Sizes.Heading, Inks.Ink));
        tile.Child("Dots").Anchor(0.5f, 0.13f).Size(60 * Sizes.Unit, 24 * Sizes.Unit).Text("•••", Sizes.Count, Inks.SoftInk).Untouchable();
        return view.SceneObject;
    }
}
