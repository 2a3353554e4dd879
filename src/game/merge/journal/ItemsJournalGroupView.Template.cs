/*
 * Builds the card of one chain: a head with title and search button above a grid of stages. Build
 * also hands the view the parts that Initialize fills later, so a part renamed or moved here must
 * still reach its field.
 */
using System.Numerics;
using Core.UI.Components;
using Engine.Assets;
using Engine.Drawing;
using Engine.Text;
using Engine.Ui;
using Game.Look;

namespace Game.Journal;

[Template(Address)]
public sealed partial class ItemsJournalGroupView
{
    public const string Address = "Assets/GameAssets/UI/Merge/JournalGroup";

    private static SceneObject Build()
    {
        // Serves as the height of the head, the size of the button and the right inset that keeps
        // the title clear of it.
        const float Head = 60 * Sizes.Unit;
        const float Margin = 1.5f * Sizes.Padding;
        var group = Ui.New("Chain").Card().Vertical(Sizes.SmallGap, new Insets(Margin, Sizes.Padding, Sizes.Padding, Margin), stretch: true);
        var head = group.Child("Head").Size(0, Head);
        var title = head.Child("Title").Fill(right: Head).Heading().AlignText(TextAlign.Left);
        var search = head.Child("Search").Anchor(1, 0.5f).Pivot(1, 0.5f);
        // A full row takes 6 × 80 + 5 × 64 = 800 units.
        var items = group.Child("Items").Grid(
            ItemsJournalItemView.SIZE, ItemsJournalItemView.SIZE, ItemsJournalItemView.GAP, COLUMN_SIZE);
        // Arrows stand only between neighbours in a row, so just the horizontal spacing needs GAP.
        items.Get<GridLayout>().Spacing = new Vector2(ItemsJournalItemView.GAP, Sizes.Gap);
        var view = group.Add<ItemsJournalGroupView>();
        view._header = title.Get<LocalizationModule>();
        view._items = items.Element.Add(new ListView { Element = ItemsJournalItemView.Address });
        view._anchor = group.Add<Anchor>();
        search.RoundButton(Paint.Blue, "ui/icon_search", view.OnGroupClicked, Head);
        view._searchAnchor = search.Add<Anchor>();
        return group;
    }
}
