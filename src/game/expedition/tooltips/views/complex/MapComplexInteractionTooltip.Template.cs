/*
 * Puts together the bubble for a price of several things: the row of slots, the reward panel and a
 * layer with the tutorial's hand. Build stores these pieces in the view's fields, and the show
 * steps rely on them being set.
 */
using System.Numerics;
using Engine.Assets;
using Engine.Ui;
using Game.Expedition.Advisor;
using Game.Look;

namespace Game.Expedition.MapTooltips.UI;

[Template(MapComplexInteractionTooltipModel.Address)]
public sealed partial class MapComplexInteractionTooltip
{
    private const string TutorialShowEvent = "P_001PE_Tutorial_6-2_A";
    private const string TutorialFillItem = "P_001PE_Tutorial_6-3_A";

    private const float Size = InteractionItemParts.Size;
    private const float Margin = 14 * Sizes.Unit;

    private static SceneObject Build()
    {
        // The width for three slots holds only until ShowInitiation widens the bubble to the real
        // number of items.
        var paper = Bubbles.Create<MapComplexInteractionTooltip>(
            "ComplexInteractionTooltip", GetWidth(3), Size + (2.4f * Margin), static view => view.OnTooltipTap(), out var view);
        var items = paper.Child("Items").Fill(bottom: Margin * 0.4f).Horizontal(Sizes.SmallGap).Alpha(1);
        view._itemList = items.Add<ComplexInteractionListView>();
        view._itemsCanvasGroup = items.Get<CanvasGroup>();
        view._interactionRewardSubTooltip = InteractionRewardSubTooltip.Build(paper);

        var tutorial = paper.Child("Tutorial").Fill().Untouchable();
        var (hand, animator) = Hands.CreateMoving(tutorial.Child("Hand"));

        // From above it covers no amounts.
        hand.Element.Transform.LocalScale = new Vector3(1, -1, 1);
        view._complexTutorial = tutorial.Element.Add(new MapComplexInteractionTooltipTutorial
        {
            Tooltip = view,
            Hand = hand.Element.Transform,
            HandAnimator = animator,
            CanvasGroup = hand.Alpha(0).Get<CanvasGroup>(),

            // Higher up it would begin behind the counters, below which the bubble may stand.
            ZeroAnchor = tutorial.Child("Start").Anchor(1, 0.5f).Size(1, 1).At(Margin, 0).Element.Transform,
        });
        return view.SceneObject;
    }

    /// <summary>
    /// There is one gap fewer than there are slots, and a margin at both ends. Three slots take 3 *
    /// 84 + 2 * 14 = 280 units and two gaps.
    /// </summary>
    private static float GetWidth(int items) => (items * (Size + Sizes.SmallGap)) - Sizes.SmallGap + (2 * Margin);
}
