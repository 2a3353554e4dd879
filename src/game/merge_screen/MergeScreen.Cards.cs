using System.Numerics;
using Core.UI.Components;
using Engine.Ui;
using Game.Look;
using Game.Merge.UI;
using Game.OrderBoard.UI;

namespace Game.UI;

/// <summary>The column of cards beside the board: quests first, then orders.</summary>
public sealed partial class MergeScreen
{
    // So many have room below each other only when they stand closer.
    private const int ManyCards = 5;
    private const float LeastGap = 5 * Sizes.Unit;

    private LineLayout _cards = null!;

    // Those that have no room go on behind the lower edge of the screen.
    private static void BuildCards(Ui room, MergeScreen screen)
    {
        var place = room.Child("Tasks");
        var area = place.Element.Rect;
        (area.AnchorMin, area.AnchorMax) = (Vector2.Zero, new Vector2(0, 0.5f));
        area.OffsetMin = new Vector2(24 * Sizes.Unit, 0);
        area.OffsetMax = new Vector2(326 * Sizes.Unit, (PageHeight / 2) - (104 * Sizes.Unit));
        place.Add<Anchor>().SetId("QuestsBlockScroll");
        var cards = place.Scroll().Vertical(padding: new(0, 0, 0, Sizes.SmallGap), align: Align.UpperCenter);
        screen._cards = cards.Get<LineLayout>();
        screen._questsList = MergeQuestWidget.BuildList(cards.Child("Quests"));
        screen._orderCardList = MergeScreenOrderCardView.BuildList(cards.Child("Orders"));
    }

    private void SpaceCards()
    {
        var isCrowded = _questsList.Count + _orderCardList.Count >= ManyCards;
        _cards.Spacing = isCrowded ? LeastGap : Sizes.Gap;
        _questsList.SceneObject.Get<LineLayout>()!.Spacing = _cards.Spacing;
        _orderCardList.SceneObject.Get<LineLayout>()!.Spacing = isCrowded ? LeastGap : 12 * Sizes.Unit;
    }
}
