/*
 * Fills the list of order cards from the order board and hands the streak animations on to the
 * streak view. Cards are made when the screen refreshes and again when the orders change while it
 * is active; both ways end in SpawnOrderCards. The token of the present showing breaks off the
 * wait for them.
 */
using Core.UI.Components;
using Game.OrderBoard.Controller;
using Game.OrderBoard.UI;

namespace Game.UI;

/// <summary>The cards of what was ordered, and how many orders the player has served today.</summary>
public sealed partial class MergeScreen
{
    private const float StreakInfoDuration = 3;

    private ListView _orderCardList = null!;
    private StreakInfoView _streakInfoView = null!;

    [Inject(Optional = true)]
    private OrderBoardController? OrderBoardController { get; set; }

    public void AnimateStreakIncrement(int streakCount) => _streakInfoView.Show(streakCount);

    public Flow AnimateStreakDoneStatus(int streakCount, CancellationToken token)
    {
        token.ThrowIfCancellationRequested();
        return _streakInfoView.AnimateStreakRewardComplete(streakCount);
    }

    public Flow UpdateStreakRewardIcon(int streakCount, CancellationToken token)
    {
        token.ThrowIfCancellationRequested();
        return _streakInfoView.AnimateStreakRewardStart(streakCount);
    }

    public Flow AnimateHideStreakInfo() => _streakInfoView.HideAfterDelay(StreakInfoDuration);

    [EventHandler(OrdersChangedEvent.CHANGED)]
    private void SwapOrder()
    {
        // A screen that isn't active can skip the change, because its next showing calls Refresh,
        // which makes the cards anew.
        if (IsActiveAndEnabled)
        {
            SpawnOrderCards().SafeForget();
        }
    }

    private async Flow SpawnOrderCards()
    {
        // The controller is optional: without one, or with one that isn't active, the list stays
        // as it is.
        if (OrderBoardController is { IsActive: true } board)
        {
            // The spacing depends on how many cards both lists hold, so it is set only after the
            // new ones are there.
            await _orderCardList.Spawn<OrderCardItem, MergeScreenOrderCardView>(board.GetOrderCards()).AttachToken(ShowingToken);
            SpaceCards();
        }
    }
}
