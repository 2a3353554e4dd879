/*
 * Builds the item info popup in three variants from one shared layout, which differ in whether
 * they have a source, a description and a search button. The nested template classes pick the
 * variant by its address. Parts that a variant lacks stay null in the popup, and FitStages takes
 * that into account when it sizes the window.
 */
using System.Numerics;
using Core.UI;
using Core.UI.Components;
using Core.UI.StateView;
using Engine.Assets;
using Engine.Text;
using Engine.Ui;
using Game.Look;

namespace Game.Merge.UI;

public sealed partial class ItemInfoPopup
{
    private const int Columns = 4;
    private const float Width = 760 * Sizes.Unit;

    // Without the rows of stages.
    private const float Height = 262 * Sizes.Unit;
    private const float ItemSize = 132 * Sizes.Unit;
    private const float SourceSize = 88 * Sizes.Unit;
    private const float BesideItem = ItemSize + Sizes.Padding;

    /// <summary>
    /// A null source leaves out the source item and its caption, and gives the level text the full
    /// width.
    /// </summary>
    private static SceneObject Build(string? source = null, bool hasBonus = false, bool hasSearch = false)
    {
        var window = Ui.New("ItemInfoPopup");
        var page = window.Window(Width, Height, out var title);
        // Gives the close button an id, so that the hand can point at it.
        window.Get<UIContainer>().Close!.SceneObject.Add<Anchor>().SetId(CLOSE_BUTTON_ANCHOR);

        var head = page.Child("Head").Dock(Edge.Top, ItemSize);
        var item = head.Child("Item").Anchor(0, 0.5f).Pivot(0, 0.5f).ItemTray(ItemSize);
        // With a bonus the level moves to the top, because the description takes the space below
        // it.
        var level = head.Child("Level").Fill(left: BesideItem, right: source is null ? 0 : 300 * Sizes.Unit)
            .Heading("ui.merge.item.info.level").AlignText(TextAlign.Left, hasBonus ? VerticalAlign.Top : VerticalAlign.Middle);
        // Docked with no height of its own; Fit lets it grow with its rows while the width stays.
        var chain = page.Child("Chain").Dock(Edge.Top, 0).At(0, -ItemSize - Sizes.Padding)
            .Grid(MergeChainItemView.SIZE, MergeChainItemView.SIZE, MergeChainItemView.GAP, Columns, align: Align.UpperCenter)
            .Fit(width: false);
        // The grid begins with one gap for both directions. Rows get Sizes.Gap instead, the same
        // value that FitStages counts for each row.
        chain.Get<GridLayout>().Spacing = new Vector2(MergeChainItemView.GAP, Sizes.Gap);
        var popup = window.Add<ItemInfoPopup>();
        popup._title = title;
        popup._itemView = item.Get<ItemView>();
        popup._itemLevel = level.Get<LocalizationModule>();
        popup._chainList = chain.Element.Add(new ListView { Element = MergeChainItemView.Address });
        popup._storageItemView = source is not null ? BuildSource(head, source) : null;
        popup._description = hasBonus ? BuildDescription(head) : null;
        // Comes after the popup is made, since the button calls its OnSearchClick.
        if (hasSearch)
        {
            popup._searchButton = BuildSearch(page, popup.OnSearchClick);
        }

        return window;
    }

    /// <summary>Makes the window as high as its content.</summary>
    private void FitStages(int count)
    {
        // A single stage is what the head shows already.
        var rows = count > 1 ? (count + Columns - 1) / Columns : 0;
        // 5 stages give (5 + 3) / 4 = 2 rows. With 0 or 1 stage there are no rows, the chain is
        // hidden and the window keeps its bare height.
        _chainList.SceneObject.SetActive(rows > 0);
        // Adds room for the search button only in the variant that built one, so BuildSearch has
        // to run before this.
        var search = _searchButton is null ? 0 : Sizes.ButtonHeight + Sizes.SmallGap;
        Container.Root!.SetSize(new Vector2(Width, Height + (rows * (MergeChainItemView.SIZE + Sizes.Gap)) + search));
    }

    /// <summary>
    /// Puts the source's tray at the right edge of the head and its caption to the left of it.
    /// </summary>
    private static ItemView BuildSource(Ui head, string text)
    {
        head.Child("Comes from").Anchor(1, 0.5f).Pivot(1, 0.5f).At(-SourceSize - Sizes.Gap, 0)
            .Size(190 * Sizes.Unit, ItemSize).Note(text).AlignText(TextAlign.Right);
        return head.Child("Source").Anchor(1, 0.5f).Pivot(1, 0.5f).ItemTray(SourceSize).Get<ItemView>();
    }

    /// <summary>
    /// Starts 48 units down, below the level line, and keeps the same distance from the item as
    /// that line.
    /// </summary>
    private static LocalizationModule BuildDescription(Ui head) =>
        head.Child("Description").Fill(left: BesideItem, top: 48 * Sizes.Unit)
            .Body().AlignText(TextAlign.Left, VerticalAlign.Top).Get<LocalizationModule>();

    /// <summary>
    /// Two buttons share one place, and the state shows one of them. The grey one has no click
    /// handler.
    /// </summary>
    private static StateViewContainer BuildSearch(Ui page, Action onClick)
    {
        var search = page.Child("Search").Anchor(0.5f, 0).Pivot(0.5f, 0).At(0, Sizes.SmallGap)
            .Size(Sizes.ButtonWidth, Sizes.ButtonHeight).States(Normal, Disabled);
        search.Child("Can").BlueButton("ui.merge.item.search", onClick).ShownIn(Normal);
        search.Child("Can't").GreyButton("ui.merge.item.search").ShownIn(Disabled);
        // The anchor sits on the shared parent, so the hand finds it in either state.
        search.Add<Anchor>().SetId(SEARCH_BUTTON_ANCHOR);
        return search.Get<StateViewContainer>();
    }

    /// <summary>About an item that comes out of a storage.</summary>
    [Template(ItemInfoPopupModel.ITEM)]
    private static class ItemTemplate
    {
        /// <summary>
        /// The class name is needed: a plain Build would mean this nested method and not the shared
        /// one.
        /// </summary>
        private static SceneObject Build() => ItemInfoPopup.Build(source: "ui.merge.item.info.first", hasSearch: true);
    }

    /// <summary>About an item that the player uses up.</summary>
    [Template(ItemInfoPopupModel.BONUS_ITEM)]
    private static class BonusItemTemplate
    {
        /// <summary>
        /// No source and no search, so the head holds only the item, its level and the description.
        /// </summary>
        private static SceneObject Build() => ItemInfoPopup.Build(hasBonus: true);
    }

    /// <summary>About an item that a factory makes.</summary>
    [Template(ItemInfoPopupModel.FACTORY_CHAIN)]
    private static class FactoryChainTemplate
    {
        /// <summary>
        /// Has a source like the storage variant, but without a search button FitStages adds no
        /// height for one.
        /// </summary>
        private static SceneObject Build() => ItemInfoPopup.Build(source: "ui.merge.item.info.source");
    }
}
