/*
 * Runs the order window: it lists the orders, shows today's streak and lets other code animate its
 * progress. Initialize spawns the cards and sets up timer, counter, box and bar from one streak
 * info. When an order is served, a caller can raise the count, open the box and then let
 * HideDeskCounter settle the desk for what comes next. The window hides itself when the countdown
 * ends or a search is performed, and spawns its cards again when the orders change.
 */
using Core.Common;
using Core.UI.Components;
using Core.UI.Components.HUD;
using Core.UI.Components.Window;
using Core.UI.StateView;
using Engine.Text;
using Game.OrderBoard.Analytics;
using Game.OrderBoard.Controller;
using Game.Rewards;
using Game.Search;

namespace Game.OrderBoard.UI;

/// <summary>All orders, and how many were served today. It closes when a new day begins.</summary>
public sealed partial class OrderBoardView : Window<OrderBoardViewModel>
{
    public const string STREAK_IN_PROGRESS = "StreakInProgress";
    public const string STREAK_COMPLETE = "StreakComplete";

    private ListView _orderBoardCards = null!;
    private StreakLevelBarBeltListView _streakLevelBarBeltListView = null!;
    private Timer _timer = null!;
    private StateViewContainer _streakStateViewContainer = null!;
    private Label _streakCount = null!;
    private Label _streakMax = null!;
    private StreakBox _streakRewardBox = null!;
    /// <summary>
    /// Set in Initialize and used to tell the last tier, so the box and desk methods give right
    /// answers only after that.
    /// </summary>
    private int _streakMaxValue;

    [Inject]
    private EventDispatcher Dispatcher { get; set; } = null!;

    [Inject]
    private WindowManager WindowManager { get; set; } = null!;

    [Inject]
    private OrderBoardTracker OrderBoardTracker { get; set; } = null!;

    public Flow AnimateStreakIncrement(int streakCount, CancellationToken token)
    {
        // Checked first, so a cancelled call leaves the old number standing.
        token.ThrowIfCancellationRequested();
        SetStreak(streakCount);
        // The number jumps at once, while the returned flow lasts until the bar has grown.
        return _streakLevelBarBeltListView.Refresh(streakCount, token);
    }

    /// <summary>Opens the box of the tier that was reached. The last one is red.</summary>
    public Flow ShowStreakBoxAnimation(int streakCount, CancellationToken token) =>
        _streakRewardBox.Open(isLast: streakCount == _streakMaxValue, token);

    /// <summary>Says whether there is more to reach today. If so, the next box is closed, and has its colour already.</summary>
    public void HideDeskCounter(int streakCount)
    {
        // With a maximum of 10, a count of 9 is still in progress, and 10 or more is complete.
        var isComplete = streakCount >= _streakMaxValue;
        _streakStateViewContainer.State = isComplete ? STREAK_COMPLETE : STREAK_IN_PROGRESS;
        if (isComplete)
        {
            _streakRewardBox.ShowOpen(isLast: true);
        }
        else
        {
            _streakRewardBox.ShowClosed(Model.GetOrderStreakInfo().IsLastTierNext(streakCount));
        }
    }

    protected override async Flow Initialize()
    {
        await SpawnOrderCards();
        var streak = Model.GetOrderStreakInfo();
        _timer.Countdown(streak.StreakIntervalEndDate - TimeMachine.NowSeconds(), FormatTime);
        _streakMaxValue = streak.Maximum;
        _streakMax.Text = $"{_streakMaxValue}";
        // Needs _streakMaxValue from above; with its starting value of 0, each count would pass as
        // complete.
        HideDeskCounter(streak.StreakCounter);
        SetStreak(streak.StreakCounter);
        // A tier is done from its own number on. With a counter of 4, tier 3 starts as done and
        // tier 6 as open, so old tiers are not animated again.
        await _streakLevelBarBeltListView.Spawn(_streakMaxValue, streak.StreakCounter, [.. streak.StreakRewardConfigs.Select(tier =>
            new StreakStepCountIconModel(
                tier.NumberOfOrders == _streakMaxValue, streak.StreakCounter >= tier.NumberOfOrders, tier.NumberOfOrders, tier.Rewards))]);
    }

    protected override async Flow ShowCompletion()
    {
        // The HUD makes room here and is brought back in HideCompletion; the two events have to
        // stay a pair.
        Dispatcher.Dispatch(new HUDEvent(HUDEvent.HIDE));
        OrderBoardTracker.TrackOrderBoardOpenEvent();
        await base.ShowCompletion();
    }

    protected override Flow HideCompletion()
    {
        Dispatcher.Dispatch(new HUDEvent(HUDEvent.SHOW));
        // The countdown's formatter can call Hide, so the timer is reset together with the window.
        _timer.Reset();
        return base.HideCompletion();
    }

    // What was found lies on the map, behind the window.
    [EventHandler(SearchEvent.PERFORMED)]
    private void OnSearchPerformed() => Hide().SafeForget();

    [EventHandler(OrdersChangedEvent.CHANGED)]
    private void SwapOrder()
    {
        // A window that is not active spawns nothing here; Initialize fetches the orders by
        // itself.
        if (IsActiveAndEnabled)
        {
            SpawnOrderCards().SafeForget();
        }
    }

    private Flow SpawnOrderCards() => _orderBoardCards.Spawn<OrderCardItem, OrderCardView>(Model.GetOrders());

    private void SetStreak(int streakCount) => _streakCount.Text = $"{streakCount}";

    /// <summary>
    /// The timer calls this for its text, which also makes it the place where the end of the day is
    /// noticed. At 1 second the window stays, at 0 it hides, and a text is returned either way.
    /// </summary>
    private string FormatTime(long seconds)
    {
        if (seconds < 1)
        {
            Hide().SafeForget();
        }

        return Time.WidgetFormat(seconds);
    }

    private void OnShowInfo() => WindowManager.Show(new OrderBoardInfoViewModel());
}
