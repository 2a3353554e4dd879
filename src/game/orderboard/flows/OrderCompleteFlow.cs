using Core.Items;
using Core.UI.Components.Window;
using Game.Items;
using Game.OrderBoard.Analytics;
using Game.OrderBoard.Configs;
using Game.OrderBoard.Records;
using Game.OrderBoard.UI;
using Game.Rewards;
using PendingRewards = Core.RewardManager.RewardManager;
using TransactionSource = Game.OrderBoard.Records.TransactionSource;

namespace Game.OrderBoard.Controller;

/// <summary>
/// Serves an order. All that counts happens at once; then the place where the player did it shows what has become of it.
/// The player may leave that place at any moment and gets the reward of the streak all the same.
/// </summary>
public abstract class OrderCompleteFlow
{
    public const string REWARD_HEADER_STREAK_TIER_KEY = "ordertable.streakreward.head";

    protected abstract string Source { get; }

    [Inject]
    protected OrderBoardController Controller { get; private set; } = null!;

    [Inject]
    protected WindowManager WindowManager { get; private set; } = null!;

    [Inject]
    private OrderBoardTracker Tracker { get; set; } = null!;

    [Inject]
    private PendingRewards RewardManager { get; set; } = null!;

    /// <summary>Whether the order could be served. A refusal comes at once, anything else when all has been shown.</summary>
    /// <param name="order">The order.</param>
    /// <param name="rewardAnchorId">From where on the screen the reward flies.</param>
    /// <param name="method">One of <see cref="OrderCompleteMethodType"/>.</param>
    /// <param name="isPaid">Whether what is missing was paid for.</param>
    /// <param name="token">Ends the show, not what counts.</param>
    public async Flow<bool> Execute(
        OrderRecord order, string rewardAnchorId, string method, bool isPaid, CancellationToken token = default)
    {
        var place = Controller.PlaceOf(order);
        if (!Controller.CompleteOrder(order, rewardAnchorId, isPaid, out var transaction))
        {
            return false;
        }

        Tracker.TrackOrderCompleteEvent(order, transaction, Source, method);
        Controller.IncrementStreak();
        var window = Controller.TryGetRewardStreakTier(out var tier) ? Promise(tier) : null;
        Controller.RegenerateOrdersToLimit(place);
        await Try(() => ShowCount(token));
        if (window is not null)
        {
            await transaction!.Landing();
            await Try(() => ShowTierReached(tier!.NumberOfOrders, token));
            await Try(() => WindowManager.Show(window).HideCompletion);
            RewardManager.Apply();
            await Try(() => ShowTierDone(tier!.NumberOfOrders, token));
        }

        await Try(ShowEnd);
        return true;
    }

    /// <summary>Shows how many orders the player has served today.</summary>
    protected abstract Flow ShowCount(CancellationToken token);

    /// <param name="count">The orders of the tier. By now the player may have served more.</param>
    /// <param name="token">Ends the show.</param>
    protected virtual Flow ShowTierReached(int count, CancellationToken token) => Flow.Completed;

    /// <inheritdoc cref="ShowTierReached"/>
    protected abstract Flow ShowTierDone(int count, CancellationToken token);

    protected virtual Flow ShowEnd() => Flow.Completed;

    private static async Flow Try(Func<Flow> show)
    {
        try
        {
            await show();
        }
        catch (OperationCanceledException)
        {
            // The player has left.
        }
        catch (Exception error)
        {
            Log.Exception(error);
        }
    }

    /// <summary>
    /// From now on the reward is owed, also if the game ends before it is shown. Gives the window from which it flies while
    /// that closes.
    /// </summary>
    private RewardPopupModel Promise(StreakRewardConfig tier)
    {
        var isLast = tier.NumberOfOrders == Controller.GetOrderStreakInfo().Maximum;
        var window = new RewardPopupModel(
            tier.Rewards, REWARD_HEADER_STREAK_TIER_KEY, isLast ? OrdersRewardScreen.Address : SmallOrdersRewardScreen.Address);
        window.OnClose += RewardManager.Apply;
        var reward = new Transaction(tier.Rewards, TransactionSource.STREAK_REWARD, new AnchorContext().AddPacks(tier.Rewards));
        RewardManager.Add(new global::RewardManager.RewardItem(reward).HeldFor(window));
        Tracker.TrackOrderStreakReward(tier.Index, reward.Payload);
        return window;
    }
}
