/*
 * Builds the quest card and hands the widget the parts that it fills later. The outer card carries
 * the widget and its main anchor and keeps its size, while the body inside carries the states, the
 * button and everything visible, so the leaving animation can shrink and fade the body alone. The
 * goals and rewards are lists that make their entries from the templates set here.
 */
using Core.Common.Animations;
using Core.UI.Components;
using Core.UI.StateView;
using Engine.Assets;
using Engine.Motion;
using Engine.Ui;
using Game.Look;
using Game.Quests.UI;

namespace Game.Merge.UI;

[Template(Address)]
public sealed partial class MergeQuestWidget
{
    public const string Address = "Assets/GameAssets/UI/Merge/QuestCard";

    private const string DestroyTrigger = "destroy";
    private const string DestroyedEvent = "destroyed";
    private const float Width = 302 * Sizes.Unit;
    private const float Height = 148 * Sizes.Unit;
    private const float IconSize = 78 * Sizes.Unit;

    /// <summary>Makes a place a column of such cards.</summary>
    public static ListView BuildList(Ui place)
    {
        place.Vertical(Sizes.Gap, align: Align.UpperCenter);
        var list = place.Add<ListView>();
        // The list makes its entries from this address, so it must stay that of the card's own
        // template.
        list.Element = Address;
        return list;
    }

    private static SceneObject Build()
    {
        var card = Ui.New("Quest").Size(Width, Height);
        card.Element.GetOrAdd<LayoutElement>().KeepsSize = true;
        var widget = card.Add<MergeQuestWidget>();
        widget._anchor = card.Add<Anchor>();
        // Alpha comes before Animate, which needs the body's CanvasGroup to fade it.
        var body = card.Child("Body").Fill().Alpha(1).States(StateIncomplete, StateReady, StateCompleted);
        widget._stateViewContainer = body.Get<StateViewContainer>();
        // Ready and completed share one look, so the card doesn't change its face as it starts to
        // leave.
        body.Card().Button(widget.OnClick).Clicks()
            .When([StateReady, StateCompleted], look => look.Card(isReady: true)).Otherwise(look => look.Card());

        var icon = body.Child("Icon").Anchor(0, 0.5f).Pivot(0, 0.5f).At(12 * Sizes.Unit, 0).Size(IconSize, IconSize).Untouchable();
        widget._icon = icon.Element.Add(new Image { KeepsAspect = true });
        widget._anchorCenter = icon.Add<Anchor>();
        // Both rows start at 92, just past the icon, which ends at 12 + 78 = 90. Of the card's
        // height of 148 the goals get 148 - 14 - 46 = 88.
        var goals = body.Child("Goals").Fill(left: 92 * Sizes.Unit, top: 14 * Sizes.Unit, right: 12 * Sizes.Unit, bottom: 46 * Sizes.Unit)
            .Horizontal(5 * Sizes.Unit, align: Align.UpperCenter);
        widget._requirementsList = goals.Add<ListView>();
        widget._requirementsList.Element = MergeQuestGoalItemView.Address;

        var rewards = body.Child("Rewards").Fill(left: 92 * Sizes.Unit, top: 98 * Sizes.Unit, right: 12 * Sizes.Unit, bottom: 14 * Sizes.Unit)
            .Horizontal(14 * Sizes.Unit).Untouchable();
        widget._rewardAnchor = rewards.Add<Anchor>();
        widget._rewardsList = rewards.Add<ListView>();
        widget._rewardsList.Element = RewardPack.Address;
        widget._name = body.Child("Name").Dock(Edge.Top, 26 * Sizes.Unit).Number(Sizes.Count).Untouchable().Hidden().Add<QuestIdLabel>();
        widget._animatorAsyncProxy = Animate(body);
        return card;
    }

    /// <summary>
    /// The trigger leads from rest to Leaving, which shrinks the body to 0.6 and fades it out.
    /// AnimateCompleteQuest waits for the event set here; without it, that wait could end only
    /// through its token.
    /// </summary>
    private static AnimatorAsyncProxy Animate(Ui body)
    {
        var (shape, group) = ((RectTransform)body, body.Get<CanvasGroup>());
        var animator = body.Element.GetOrAdd<Animator>();
        animator.State("There", 0, s => s.Scale(shape, 1, 1).Fade(group, 1, 1), layer: 1);

        // It never grows: the list that it lies in would cut off its rim.
        animator.State("Leaving", 0.5f, s => s.Scale(shape, 1, 0.6f, Ease.InCubic).Fade(group, 1, 0, Ease.InCubic), layer: 1)
            .On(DestroyTrigger).Event(DestroyedEvent, 1);
        return body.Add<AnimatorAsyncProxy>();
    }
}
