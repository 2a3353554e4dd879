/*
 * Lays out the lootbox window: a head with the kinds, the amount left and the source building, and
 * below it a grid of possible drops. The drop trays are made in advance and only filled or hidden
 * later; the row of kinds is a list that the popup spawns when it opens.
 */
using Core.UI.Components;
using Engine.Assets;
using Engine.Text;
using Engine.Ui;
using Game.Look;

namespace Game.Merge.UI;

[Template(LootboxInfoPopupModel.Address)]
public sealed partial class LootboxInfoPopup
{
    private static SceneObject Build()
    {
        const int Columns = 6;
        const int Rows = 2;
        const float Drop = 104 * Sizes.Unit;
        const float Head = 124 * Sizes.Unit;
        const float Line = 40 * Sizes.Unit;
        const float Origin = 340 * Sizes.Unit;
        var window = Ui.New("LootboxInfoPopup");
        var page = window.Window(800 * Sizes.Unit, 530 * Sizes.Unit, out var title);

        var head = page.Child("Head").Dock(Edge.Top, Head);
        // Leaves the right 340 units free for the building and its caption.
        var left = head.Child("Barrel").Fill(right: Origin).Horizontal(Sizes.Gap, align: Align.MiddleLeft);
        var kinds = left.Child("Lootboxes").Horizontal(Sizes.Gap);
        var (amount, maxAmount) = left.Child("Left in it").Size(90 * Sizes.Unit, Line).OutOf(text => text.Heading());
        var building = head.Child("Building").Anchor(1, 0.5f).Pivot(1, 0.5f).Size(Head, Head);
        // A child of the building, so switching off the building hides this caption too. It hangs
        // to the left of the icon.
        building.Child("Comes from").Anchor(0, 0.5f).Pivot(1, 0.5f).At(-Sizes.SmallGap, 0).Size(Origin - Head - Sizes.Gap, Head)
            .Note("ui.merge.item.info.source").AlignText(TextAlign.Right);
        building.Element.Add<Image>().KeepsAspect = true;

        page.Child("Inside").Dock(Edge.Top, Line).At(0, -Head - Sizes.Gap).Heading("ui.merge.lootbox.info.inside");
        // Starts below everything docked above: head, gap, heading line and small gap.
        var drops = page.Child("Items").Fill(top: Head + Sizes.Gap + Line + Sizes.SmallGap)
            .Grid(Drop, Drop, Sizes.SmallGap, Columns, align: Align.UpperCenter);
        var view = window.Add<LootboxInfoPopup>();
        view._title = title;
        view._lootboxChain = kinds.Element.Add(new ListView { Element = LootboxChainItemView.Address });
        // 6 columns by 2 rows make 12 trays, and the popup fills them from the front.
        view._lootboxItems = [.. Enumerable.Range(0, Columns * Rows).Select(i => MergeLootBoxItemInfo.Build(drops.Child($"Item {i}"), Drop))];
        view._amountLabel = amount.Get<Label>();
        view._maxAmountLabel = maxAmount.Get<Label>();
        view._buildingIcon = building.Get<Image>();
        return window;
    }
}
