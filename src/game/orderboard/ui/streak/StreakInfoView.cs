/*
 * Runs the small streak panel: the count, the next goal, the time left and the icon of one tier.
 * Show has to come first, because it fetches the streak info that the two reward animations use;
 * without that info they end at once. A caller can then tick off the reached tier, turn to the
 * next one and ask for the panel to go after a delay. Showing and hiding are only triggers for the
 * animator, which fades and scales the card.
 */
using Core.Common;
using Engine.Motion;
using Engine.Text;
using Engine.Ui;
using Game.Look;
using Game.OrderBoard.Controller;
using Game.OrderBoard.Model;

namespace Game.OrderBoard.UI;

/// <summary>Tells for a moment, beside the merge board, how far the player has come today.</summary>
public sealed class StreakInfoView : Component
{
    private const string ShowTrigger = "Show";
    private const string HideTrigger = "Hide";

    private Timer _timer = null!;
    private Label _streakCount = null!;
    private Label _streakMax = null!;
    private StreakStepCountIconView _streakStepCountIconView = null!;
    private Animator _streakInfoAnimator = null!;
    /// <summary>
    /// Fetched anew by each Show, even by one that then returns because the count is beyond the
    /// maximum. It stays null when there is no controller.
    /// </summary>
    private OrderStreakInfo? _model;
    /// <summary>
    /// Grows with each real showing, so that a delayed hide can tell whether it is out of date.
    /// </summary>
    private int _showings;

    [Inject(Optional = true)]
    private OrderBoardController? OrderBoardController { get; set; }

    /// <summary>Comes, unless there is nothing more to reach today.</summary>
    public void Show(int streakCount)
    {
        _model = OrderBoardController?.GetOrderStreakInfo();
        // The maximum itself is still shown: with a maximum of 10, a count of 10 comes up and 11
        // does not.
        if (_model is null || streakCount > _model.Maximum)
        {
            return;
        }

        _showings++;
        _timer.Countdown(_model.StreakIntervalEndDate - TimeMachine.NowSeconds(), Time.WidgetFormat);
        // With tiers at 3, 6 and 10, a count of 4 leads to 6. At 10 no tier is greater, so the
        // maximum stands in.
        var next = FindNextTier(_model, streakCount);
        _streakCount.Text = $"{streakCount}";
        _streakMax.Text = $"{next}";
        // A count that has just hit a tier shows that tier, so that it can be ticked off next.
        // With tiers at 3 and 6, a count of 3 reads "3" of "6" but has the icon of 3; a count of 4
        // has the icon of 6.
        ShowTier(_model, _model.StreakRewardConfigs.Any(tier => tier.NumberOfOrders == streakCount) ? streakCount : next);
        _streakInfoAnimator.SetTrigger(ShowTrigger);
    }

    /// <summary>Ticks the tier off that was reached with so many orders.</summary>
    public Flow AnimateStreakRewardComplete(int streakCount)
    {
        if (_model is null)
        {
            return Flow.Completed;
        }

        // ShowTier sets a model that is not completed yet. UpdateStates needs that, as it plays
        // its animation only when a tier changes from open to done.
        ShowTier(_model, streakCount);
        return _streakStepCountIconView.UpdateStates(isCompleted: true);
    }

    /// <summary>Turns to the next tier.</summary>
    public Flow AnimateStreakRewardStart(int streakCount)
    {
        if (_model is null)
        {
            return Flow.Completed;
        }

        ShowTier(_model, FindNextTier(_model, streakCount));
        // ShowTier has put in the new number already; this sets the look for it and plays its
        // entrance.
        return _streakStepCountIconView.UpdateIcon(_model.IsLastTierNext(streakCount));
    }

    /// <summary>Goes, unless it was shown again meanwhile.</summary>
    public async Flow HideAfterDelay(float seconds)
    {
        // If Show runs during the wait, the counter goes from 1 to 2, say, and this older call no
        // longer hides the panel.
        var showing = _showings;
        await Flow.Delay(seconds);
        // The view may be destroyed while the delay runs, and then its animator must not be
        // touched.
        if (this.IsAlive() && showing == _showings)
        {
            _streakInfoAnimator.SetTrigger(HideTrigger);
        }
    }

    internal static StreakInfoView Build(Ui place)
    {
        place.Untouchable();
        var view = place.Add<StreakInfoView>();
        // The card starts at alpha 0, in line with the "Away" state, so nothing is seen before the
        // first Show.
        var card = place.Child("Card").Fill().Card().Alpha(0);
        card.Child("Streak").Anchor(0, 0.5f).At(32 * Sizes.Unit, 2 * Sizes.Unit).Size(46 * Sizes.Unit, 46 * Sizes.Unit).Icon("ui/icon_streak");
        var (count, maximum) = card.Child("Orders").Anchor(0, 0.5f).At(94 * Sizes.Unit, 0).Size(80 * Sizes.Unit, 40 * Sizes.Unit)
            .OutOf(static text => text.Heading());
        view._streakCount = count.Get<Label>();
        view._streakMax = maximum.Get<Label>();
        view._streakStepCountIconView = StreakStepCountIconView.Build(card.Child("Tier").Anchor(0, 0.5f).At(162 * Sizes.Unit, 0).Scale(0.85f));
        card.Child("Clock").Anchor(1, 0.5f).At(-128 * Sizes.Unit, 0).Size(26 * Sizes.Unit, 26 * Sizes.Unit).Icon("ui/icon_time");
        view._timer = card.Child("Left").Anchor(1, 0.5f).At(-64 * Sizes.Unit, 0).Size(92 * Sizes.Unit, 40 * Sizes.Unit).CardTitle().Add<Timer>();
        view._streakInfoAnimator = Animate(place, card);
        return view;
    }

    private static Animator Animate(Ui place, Ui card)
    {
        var (shape, group) = ((RectTransform)card, card.Get<CanvasGroup>());
        // The animator sits on the place but moves only the card within. "Leaving" is entered from
        // "Coming" and falls back to "Away", from where the panel can come again.
        var animator = place.Add<Animator>();
        animator.State("Away", 0, s => s.Fade(group, 0, 0));
        animator.State("Coming", 0.25f, s => s.Fade(group, 0, 1).Scale(shape, 0.8f, 1, Ease.OutBack)).On(ShowTrigger);
        animator.State("Leaving", 0.2f, s => s.Fade(group, 1, 0).Scale(shape, 1, 0.9f)).On(HideTrigger).From("Coming").Then("Away");
        return animator;
    }

    private void ShowTier(OrderStreakInfo streak, int numberOfOrders)
    {
        // The rewards are left empty, since this panel takes no touches and so no tap can ask for
        // them.
        _streakStepCountIconView.Model = new StreakStepCountIconModel(
            isLast: numberOfOrders == streak.Maximum, isCompleted: false, numberOfOrders, []);
        // This icon belongs to no list that would set it up, so Initialize is called by hand after
        // each change of model.
        _streakStepCountIconView.Initialize().SafeForget();
    }

    /// <summary>The next number of orders that brings something, or the last one.</summary>
    private static int FindNextTier(OrderStreakInfo streak, int streakCount) => streak.StreakRewardConfigs
        .Select(tier => tier.NumberOfOrders).Where(orders => orders > streakCount).DefaultIfEmpty(streak.Maximum).Min();
}
